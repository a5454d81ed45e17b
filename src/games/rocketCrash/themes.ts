/*
 * Describes the looks of the rocket's overlay and registers them under its kind. Registration
 * happens on import, so the module has to be loaded before the looks are asked for.
 */
import { translate, translatedOnce } from '@/core/model/text/translate';
import { registerThemes, type ThemeTable } from '@/overlay/looks/registerThemes';
import type { PlayThemeRow } from '@/overlay/party/themes';

/**
 * The table sits inside a function so that `translate` doesn't run while the module loads.
 */
export const rocketThemes = translatedOnce(
  (): ThemeTable<PlayThemeRow> => [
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

registerThemes('rocketCrash', rocketThemes);
