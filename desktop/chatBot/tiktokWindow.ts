import { BrowserWindow, type BrowserWindowConstructorOptions, type Session } from 'electron';

/** A window for TikTok's own pages. They get nothing of the application: no bridge, no sound, no rights. */
export function tiktokWindow(session: Session, options: BrowserWindowConstructorOptions): BrowserWindow {
  const window = new BrowserWindow({
    width: 1100,
    height: 800,
    title: 'TikTok',
    autoHideMenuBar: true,
    ...options,
    // A hidden page that is put to sleep can't write.
    webPreferences: { session, backgroundThrottling: false, spellcheck: false },
  });
  window.webContents.setAudioMuted(true);
  // The streamer may be on air with the whole screen.
  window.setContentProtection(true);
  return window;
}
