/*
 * Offers two looks, a round cartoon bomb and red dynamite with a digital clock, each glowing in
 * its own accent colour. Importing the module is enough to register them under 'hotPotato', the
 * name the widget's looks are kept by.
 */
import { translate, translatedOnce } from '@/core/model/text/translate';
import { type LookTable, registerLooks } from '@/overlay/moments/lookTheme';
import type { PlayThemeRow } from '@/overlay/party/looks';

export const potatoThemes = translatedOnce(
  (): LookTable<PlayThemeRow> => [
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

registerLooks('hotPotato', potatoThemes);
