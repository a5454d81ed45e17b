/*
 * Lists the looks a bingo card can have, with their texts, accent colour and glow, and registers
 * them under the game's name. Registration happens on import.
 */
import { translate, translatedOnce } from '@/core/model/text/translate';
import { registerThemes, type ThemeTable } from '@/overlay/looks/registerThemes';
import type { PlayThemeRow } from '@/overlay/party/themes';

/**
 * The ids are also the keys of the drawings in Stamp, where an id without a drawing falls back to
 * neon.
 */
export const bingoThemes = translatedOnce(
  (): ThemeTable<PlayThemeRow> => [
    {
      id: 'neon',
      name: translate('ניאון'),
      description: translate('לוח זכוכית כהה וקווים זוהרים'),
      accent: '#2ef2c8',
      glow: { style: 'neon', color: '#2ef2c8', target: 'art' },
    },
    {
      id: 'paper',
      name: translate('כרטיס קלאסי'),
      description: translate('כרטיס נייר וחותמות דיו אדומות'),
      accent: '#e0313b',
      glow: { style: 'shadow', color: '#000000', target: 'art' },
    },
    {
      id: 'candy',
      name: translate('ממתקים'),
      description: translate('תאים עגולים בצבעי סוכריות'),
      accent: '#ff5fa2',
      glow: { style: 'soft', color: '#ff5fa2', target: 'art' },
    },
  ],
);

registerThemes('bingo', bingoThemes);
