/*
 * Defines the three looks of the queue and registers them as soon as the module is loaded, so an
 * import for its side effect alone is enough. Names and descriptions are translated inside a
 * function, not in a list built in advance.
 */
import { translate, translatedOnce } from '@/core/model/text/translate';
import { registerThemes, type ThemeTable } from '@/overlay/looks/registerThemes';
import type { PlayThemeRow } from '@/overlay/party/themes';

export const queueThemes = translatedOnce(
  (): ThemeTable<PlayThemeRow> => [
    {
      id: 'tickets',
      name: translate('כרטיסים¦tickets'),
      description: translate('כל צופה בתור הוא כרטיס עם מספר'),
      accent: '#ffb648',
      glow: { style: 'soft', color: '#ffb648', target: 'art' },
    },
    {
      id: 'list',
      name: translate('רשימה'),
      description: translate('רשימה נקייה ופשוטה'),
      accent: '#47b8ff',
      glow: { style: 'shadow', color: '#000000', target: 'text' },
    },
    {
      id: 'neon',
      name: translate('ניאון'),
      description: translate('שורות ניאון בורוד וסגול'),
      accent: '#ff4fd8',
      glow: { style: 'neon', color: '#ff4fd8', target: 'both' },
    },
  ],
);

// Hands over the function itself, not the result of calling it.
registerThemes('queue', queueThemes);
