import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

/** Chromium without windows and menus. A usual browser draws those for every page, unseen, for half the work of a test. */
export const shell = 'chromium-headless-shell';
const names = [shell, 'chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome.exe'];
const elsewhere = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  // On Windows for everybody or for one user; Edge, which every Windows has, is built on Chromium too.
  ...['ProgramFiles', 'LOCALAPPDATA', 'ProgramFiles(x86)'].flatMap(place =>
    ['Google\\Chrome\\Application\\chrome.exe', 'Microsoft\\Edge\\Application\\msedge.exe'].map(program =>
      join(process.env[place] ?? '', program),
    ),
  ),
];

/** The browser for tests and screenshots: TAVRO_CHROMIUM, else the first one found on this computer. */
export function findChromium() {
  if (process.env.TAVRO_CHROMIUM) return process.env.TAVRO_CHROMIUM;
  const onPath = (process.env.PATH ?? '')
    .split(delimiter)
    .flatMap(folder => names.map(name => join(folder, name)));
  return [...onPath, ...elsewhere].find(path => existsSync(path));
}
