/*
 * Lists the themes of the bingo card and registers them under "bingo" as soon as the module is
 * imported.
 */
import { translate, translatedOnce } from '@/core/model/text/translate';
import { type LookTable, registerLooks } from '@/overlay/moments/lookTheme';
import type { PlayThemeRow } from '@/overlay/party/looks';

/**
 * The ids are more than labels: the board compares the theme's id with "paper" to choose its
 * heading, so renaming one here has to be followed there.
 */
export const bingoThemes = translatedOnce(
  (): LookTable<PlayThemeRow> => [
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

// Hands over the function itself, not the table it returns.
registerLooks('bingo', bingoThemes);
