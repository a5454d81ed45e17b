import type { Hello } from '../model/live/live';

/** Whether the page runs in the application's own window, whose user agent names the desktop runtime. */
export const isDesktopWindow = (): boolean => navigator.userAgent.includes('Electron/');

/** How a dashboard introduces itself: only the application's window offers to play the stream's sound and songs. */
export const dashboardHello = (): Hello => ({
  t: 'hello',
  role: 'dashboard',
  audio: isDesktopWindow(),
  songs: isDesktopWindow(),
});
