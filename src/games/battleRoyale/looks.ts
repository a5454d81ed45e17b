/*
 * Defines the two looks of the game, with their texts, accents and glows, and registers them as
 * soon as the module is imported. The table is a function, so its texts are translated when it is
 * called.
 */
import { translate, translatedOnce } from '@/core/model/text/translate';
import { type LookTable, registerLooks } from '@/overlay/moments/lookTheme';
import type { PlayThemeRow } from '@/overlay/party/looks';

export const royaleThemes = translatedOnce(
  (): LookTable<PlayThemeRow> => [
    {
      id: 'storm',
      name: translate('סערה סגולה'),
      description: translate('זירה עגולה וטבעת סערה שנסגרת'),
      accent: '#b46bff',
      glow: { style: 'soft', color: '#b46bff', target: 'art' },
    },
    {
      id: 'arena',
      name: translate('קולוסיאום'),
      description: translate('חול, זהב ולפידים'),
      accent: '#ffc247',
      glow: { style: 'shadow', color: '#000000', target: 'art' },
    },
  ],
);

registerLooks('battleRoyale', royaleThemes);
