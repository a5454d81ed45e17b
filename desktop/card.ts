import type { BrowserWindow } from 'electron';

/** Calls a function of the card that the window shows. Values go over as data, whatever is in them. */
export function callCard(window: BrowserWindow, name: string, ...values: unknown[]): Promise<unknown> {
  const list = values.map(value => JSON.stringify(value) ?? 'undefined').join(', ');
  return window.webContents.executeJavaScript(`${name}(${list})`);
}
