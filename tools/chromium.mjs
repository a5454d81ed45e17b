import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome.exe'];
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
