import { createHash } from 'node:crypto';
import { mkdirSync } from 'node:fs';
import { readdir, readFile, rename, rm, stat, utimes, writeFile } from 'node:fs/promises';
import { join } from 'node:path';

const mostBytes = 200 * 1024 * 1024;

/**
 * Pictures on disk. Viewers' pictures have addresses that expire within days, while the viewers stand in the
 * rankings for months.
 */
export function pictureCache(folder: string) {
  mkdirSync(folder, { recursive: true });
  const fileOf = (address: string) => join(folder, createHash('sha256').update(address).digest('hex'));
  let count = 0;

  return {
    async read(address: string): Promise<Buffer | null> {
      const file = fileOf(address);
      const bytes = await readFile(file).catch(() => null);
      // What is looked at stays longest.
      if (bytes) utimes(file, new Date(), new Date()).catch(() => {});
      return bytes;
    },

    /** A picture that can't be kept is shown all the same. */
    async write(address: string, bytes: Buffer): Promise<void> {
      const file = fileOf(address);
      const unfinished = `${file}.${++count}`;
      try {
        await writeFile(unfinished, bytes);
        await rename(unfinished, file);
      } catch {
        await rm(unfinished, { force: true }).catch(() => {});
      }
    },

    /** Makes room by letting go what nobody has looked at for longest. */
    async trim(limit = mostBytes): Promise<void> {
      const files = await Promise.all(
        (await readdir(folder)).map(async name => {
          const file = join(folder, name);
          const { size, mtimeMs } = await stat(file);
          return { file, size, mtimeMs };
        }),
      );
      let total = 0;
      for (const { file, size } of files.sort((one, other) => other.mtimeMs - one.mtimeMs)) {
        total += size;
        if (total > limit) await rm(file, { force: true });
      }
    },
  };
}
