import { execFile } from 'node:child_process';
import { copyFile, mkdir, readdir, stat } from 'node:fs/promises';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { startApart } from './startApart';

/** What the card shows and watches. */
export interface InstallCard {
  dir: 'rtl' | 'ltr';
  x: number;
  y: number;
  w: number;
  h: number;
  title: string;
  /** The line about the version. */
  version: string;
  installing: string;
  note: string;
  opening: string;
  /** The installation folder. */
  folder: string;
}

/** Where the card's parts lie in the application. */
export interface CardParts {
  source: string;
  page: string;
  icon: string;
}

/**
 * Puts the card on screen while the application is replaced. It is made in a folder outside of the application, by
 * the compiler that Windows has, and gets its record as data: one argument, in letters that mean nothing to a shell.
 */
export async function openInstallCard(card: InstallCard, parts: CardParts, place: string): Promise<void> {
  await mkdir(place, { recursive: true });
  const icon = join(place, 'icon.png');
  const program = join(place, 'InstallCard.exe');
  await copyFile(parts.page, join(place, 'install.html'));
  await copyFile(parts.icon, icon);
  await copyFile(parts.source, join(place, 'InstallCard.cs'));
  const libraries = ['System.Windows.Forms', 'System.Drawing', 'System.Web.Extensions'];
  await promisify(execFile)(
    join(process.env.SystemRoot ?? 'C:\\Windows', 'Microsoft.NET', 'Framework64', 'v4.0.30319', 'csc.exe'),
    [
      '/nologo',
      '/target:winexe',
      ...libraries.map(name => `/reference:${name}.dll`),
      `/out:${program}`,
      'InstallCard.cs',
    ],
    { cwd: place, windowsHide: true, timeout: 20_000 },
  );
  const record = { ...card, icon, expected: await sizeOf(card.folder) };
  await startApart(program, [Buffer.from(JSON.stringify(record)).toString('base64')]);
}

/** In bytes, with everything inside. */
async function sizeOf(folder: string): Promise<number> {
  const entries = await readdir(folder, { recursive: true, withFileTypes: true });
  const files = entries.filter(entry => entry.isFile());
  const sizes = await Promise.all(
    files.map(async file => (await stat(join(file.parentPath, file.name))).size),
  );
  return sizes.reduce((sum, size) => sum + size, 0);
}
