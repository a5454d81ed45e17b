/*
 * Declares the looks that the bomb can have on the stream and registers them under 'hotPotato' as
 * soon as the module is loaded, so importing it has an effect by itself.
 */
import { translate, translatedOnce } from '@/core/model/text/translate';
import { registerThemes, type ThemeTable } from '@/overlay/looks/registerThemes';
import type { PlayThemeRow } from '@/overlay/party/themes';

export const potatoThemes = translatedOnce(
  (): ThemeTable<PlayThemeRow> => [
    {
      id: 'cartoon',
      name: translate('קריקטורה'),
      description: translate('פצצה עגולה ושחורה עם פתיל בוער'),
      accent: '#ff7a1a',
      glow: { style: 'soft', color: '#ff7a1a', target: 'art' },
    },
    {
      id: 'dynamite',
      name: translate('דינמיט'),
      description: translate('מקלות דינמיט אדומים ושעון דיגיטלי'),
      accent: '#ff3348',
      glow: { style: 'neon', color: '#ff3348', target: 'both' },
    },
  ],
);

// Hands over the function and not a finished table.
registerThemes('hotPotato', potatoThemes);
