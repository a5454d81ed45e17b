/*
 * Lists the three looks of the treasure box, each with its texts, its default entrance and exit,
 * and its glow. Readers call treasureBoxThemes to get the table, while registerThemes takes that
 * same function under the widget's kind.
 */
import { translate, translatedOnce } from '@/core/model/text/translate';
import type { LookTheme } from '@/overlay/looks';
import { registerThemes, type ThemeTable } from '@/overlay/looks/registerThemes';

/**
 * An id used in the table below has to stand in this union too.
 */
export type TreasureBoxThemeId = 'pod' | 'pixel' | 'volcano';

/**
 * The outline of the pixel look has the same dark colour as k in pixelColors.
 */
export const treasureBoxThemes = translatedOnce(
  (): ThemeTable<LookTheme<TreasureBoxThemeId>> => [
    {
      id: 'pod',
      name: translate('חללית אוצר'),
      description: translate('חללית יורדת בקרן משיכה, מסך הולוגרמה עם המטבעות וספירה לאיסוף'),
      in: 'fadeScale',
      out: 'floatUp',
      glow: { style: 'neon', color: '#5af0ff', target: 'both' },
    },
    {
      id: 'pixel',
      name: translate('תיבת פיקסלים'),
      description: translate('תיבה של משחק ישן נופלת, קופצת ונפתחת'),
      in: 'pixelIn',
      out: 'pixelOut',
      glow: { style: 'outline', color: '#1b1030', target: 'text' },
    },
    {
      id: 'volcano',
      name: translate('כור הר געש'),
      description: translate('תיבה עולה מסדק לבה בוהקת, ניצוצות ועשן'),
      in: 'slideUp',
      out: 'fadeScaleOut',
      glow: { style: 'soft', color: '#ff6a1a', target: 'art' },
    },
  ],
);

export const treasureBoxTheme = registerThemes('treasureBox', treasureBoxThemes);
