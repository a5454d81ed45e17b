/*
 * Holds the looks a streamer can choose for the quiz and registers them under its name.
 */
import { translate, translatedOnce } from '@/core/model/text/translate';
import { registerThemes, type ThemeTable } from '@/overlay/looks/registerThemes';
import type { PlayThemeRow } from '@/overlay/party/themes';

/**
 * Built inside a function because the names and descriptions go through translate.
 */
export const quizThemes = translatedOnce(
  (): ThemeTable<PlayThemeRow> => [
    {
      id: 'millionaire',
      name: translate('מיליונר'),
      description: translate('משושים מוזהבים על כחול לילה, כמו בטלוויזיה'),
      accent: '#ffd34d',
      glow: { style: 'soft', color: '#ffd34d', target: 'art' },
    },
    {
      id: 'neon',
      name: translate('שעשועון ניאון'),
      description: translate('מסגרות ניאון זוהרות בטורקיז וורוד'),
      accent: '#22e6ff',
      glow: { style: 'neon', color: '#22e6ff', target: 'both' },
    },
    {
      id: 'cards',
      name: translate('כרטיסים'),
      description: translate('כרטיסים בהירים וצבעוניים, נקי ומודרני'),
      accent: '#6c5cff',
      glow: { style: 'shadow', color: '#000000', target: 'art' },
    },
  ],
);

// Runs on import, so whoever imports quizThemes has them registered as well. The function is
// handed over, not the finished table.
registerThemes('quiz', quizThemes);
