import { join } from 'node:path';
import { app, BrowserWindow, Menu, screen, shell } from 'electron';
import { translate } from '@/core/model/text/translate';
import { placeFor } from './addresses';
import { placeWindow, smallestWindow, type WindowState } from './windowState';

/** What pages may do here, those of the song players included. Nobody needs the camera, the place or the screen. */
const given: ReadonlySet<string> = new Set(['clipboard-sanitized-write', 'fullscreen', 'mediaKeySystem']);

/** The application's one window, still empty and hidden. `dashboard` answers where the host is, once it is there. */
export function createWindow(state: WindowState, icon: string, dashboard: () => string): BrowserWindow {
  const window = new BrowserWindow({
    ...placeWindow(
      state.bounds,
      [screen.getPrimaryDisplay(), ...screen.getAllDisplays()].map(({ workArea }) => workArea),
    ),
    minWidth: smallestWindow.width,
    minHeight: smallestWindow.height,
    show: false,
    title: 'TAVRO',
    icon,
    backgroundColor: '#0a0d12',
    autoHideMenuBar: true,
    webPreferences: {
      preload: join(app.getAppPath(), 'preload.cjs'),
      // The stream's sounds and songs play in this window, also while it is hidden and before anybody clicks.
      backgroundThrottling: false,
      autoplayPolicy: 'no-user-gesture-required',
      spellcheck: false,
    },
  });
  window.once('ready-to-show', () => {
    if (state.maximized) window.maximize();
    window.show();
  });
  keepInside(window, dashboard);
  window.webContents.session.setPermissionRequestHandler((_page, right, answer) => answer(given.has(right)));
  offerEditing(window);
  window.webContents.on('render-process-gone', (_event, { reason }) => {
    // The host runs on, and the page finds its way back to it. Not at once, so that it can't spin.
    if (reason !== 'clean-exit') setTimeout(() => window.isDestroyed() || window.reload(), 1000);
  });
  return window;
}

/** Only the dashboard opens in the window that has the bridge; everything else belongs in the browser. */
function keepInside(window: BrowserWindow, dashboard: () => string): void {
  const elsewhere = (address: string) => {
    if (placeFor(address, dashboard())) void shell.openExternal(address);
  };
  window.webContents.setWindowOpenHandler(({ url }) => {
    elsewhere(url);
    return { action: 'deny' };
  });
  window.webContents.on('will-navigate', event => {
    if (placeFor(event.url, dashboard()) === 'window') return;
    event.preventDefault();
    elsewhere(event.url);
  });
}

/** A right click on a text offers what it does everywhere else. */
function offerEditing(window: BrowserWindow): void {
  window.webContents.on('context-menu', (_event, { isEditable, selectionText }) => {
    const copy = { role: 'copy', label: translate('העתק') } as const;
    const cut = { role: 'cut', label: translate('גזור') } as const;
    const paste = { role: 'paste', label: translate('הדבק') } as const;
    const offers = isEditable ? [cut, copy, paste] : selectionText.trim() ? [copy] : [];
    if (offers.length) Menu.buildFromTemplate(offers).popup({ window });
  });
}
