import { Menu, type MenuItemConstructorOptions } from 'electron';
import { translate } from '@/core/model/text/translate';

/** The keys with which browsers do the same, the number block's too. */
const sizes = [
  { role: 'zoomIn', text: 'הגדל את התצוגה', keys: ['Plus', '=', 'numadd'] },
  { role: 'zoomOut', text: 'הקטן את התצוגה', keys: ['-', 'numsub'] },
  { role: 'resetZoom', text: 'תצוגה בגודל רגיל', keys: ['0', 'num0'] },
] as const;

/**
 * Lets streamers enlarge the pages. The menu comes up with Alt; its keys work without it, unless the page has a use for
 * them, as the studio has for its canvas.
 */
export function offerSizes(): void {
  // A Mac has all this, and its other usual keys, from the menu that is there by itself.
  if (process.platform === 'darwin') return;
  const submenu = sizes.flatMap(({ role, text, keys }) =>
    keys.map(
      (key, index): MenuItemConstructorOptions => ({
        role,
        label: translate(text),
        accelerator: `Ctrl+${key}`,
        visible: index === 0,
      }),
    ),
  );
  Menu.setApplicationMenu(Menu.buildFromTemplate([{ label: translate('תצוגה¦view'), submenu }]));
}
