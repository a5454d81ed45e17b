import { readdir } from 'node:fs/promises';
import { join } from 'node:path';
import { mediaKindOfFile } from '@/core/media/rules';
import type { ForeignMedia } from './foreignSetup';

const deepest = 3;
const mostFiles = 50_000;

/** Without its ending, and without the signs that file names can't hold or that programs replace. */
const plainName = (name: string): string =>
  name
    .normalize('NFC')
    .replace(/\.[a-z\d]{2,4}$/i, '')
    .toLowerCase()
    .replace(/[^\p{L}\p{M}\p{N}\p{Extended_Pictographic}]/gu, '');

export type FindFile = (media: ForeignMedia) => string | null;

/** Looks through the streamer's folder once, and then finds files in it by their names. Throws when it can't be read. */
export async function findInFolder(folder: string): Promise<FindFile> {
  const files = new Map<string, string>();
  let seen = 0;
  const look = async (place: string, depth: number): Promise<void> => {
    const folders: string[] = [];
    for (const entry of await readdir(place, { withFileTypes: true })) {
      if (++seen > mostFiles) return;
      const path = join(place, entry.name);
      // Links are neither: they may lead anywhere.
      if (entry.isDirectory()) folders.push(path);
      const kind = entry.isFile() ? mediaKindOfFile(entry.name) : undefined;
      const key = `${kind === 'audio' ? 'audio' : 'visual'} ${plainName(entry.name)}`;
      if (kind && !files.has(key)) files.set(key, path);
    }
    if (depth < deepest) for (const path of folders) await look(path, depth + 1).catch(() => {});
  };
  await look(folder, 1);
  return ({ kind, names }) => {
    for (const name of names) {
      const file = plainName(name) && files.get(`${kind} ${plainName(name)}`);
      if (file) return file;
    }
    return null;
  };
}
