import type { BrowserWindow } from 'electron';

/**
 * Shows a page; throws when it can't be had. One that leads on to another or is loaded anew meanwhile, and a window
 * that is closed, are none of our concern.
 */
export async function load(window: BrowserWindow, address: string): Promise<void> {
  try {
    await window.loadURL(address);
  } catch (error) {
    if (!window.isDestroyed() && (error as { code?: unknown }).code !== 'ERR_ABORTED') throw error;
  }
}
