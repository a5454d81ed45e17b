/*
 * Describes the two looks of the arena and registers them for the `battleRoyale` overlay. The
 * table sits inside a function, so its names are translated when it is called, not while the
 * module loads.
 */
import { translate, translatedOnce } from '@/core/model/text/translate';
import { registerThemes, type ThemeTable } from '@/overlay/looks/registerThemes';
import type { PlayThemeRow } from '@/overlay/party/themes';

export const royaleThemes = translatedOnce(
  (): ThemeTable<PlayThemeRow> => [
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

// Runs as a side effect of importing this module.
registerThemes('battleRoyale', royaleThemes);
