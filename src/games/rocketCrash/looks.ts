/*
 * Builds the table of the two looks, deep space and a trading chart, and registers it under the
 * game's key. The table is handed over as a function, since its names and descriptions go through
 * translate.
 */
import { translate, translatedOnce } from '@/core/model/text/translate';
import { type LookTable, registerLooks } from '@/overlay/moments/lookTheme';
import type { PlayThemeRow } from '@/overlay/party/looks';

export const rocketThemes = translatedOnce(
  (): LookTable<PlayThemeRow> => [
    {
      id: 'space',
      name: translate('חלל עמוק'),
      description: translate('טיל בין כוכבים ומכפיל ענק שמחליף צבע'),
      accent: '#ffb02e',
      glow: { style: 'soft', color: '#ffb02e', target: 'art' },
    },
    {
      id: 'chart',
      name: translate('גרף בורסה'),
      description: translate('קו ירוק על רשת כהה, כמו מסך מסחר'),
      accent: '#2bff88',
      glow: { style: 'neon', color: '#2bff88', target: 'text' },
    },
  ],
);

// Registering is a side effect of the import: unless something loads this module, this table is
// not registered.
registerLooks('rocketCrash', rocketThemes);
