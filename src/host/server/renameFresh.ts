import { rename } from 'node:fs/promises';
import { setTimeout as wait } from 'node:timers/promises';

const longestMs = 30_000;
const retryMs = 250;

/** Renames a file that has just been written: on Windows a virus scanner may hold it for a moment. */
export async function renameFresh(from: string, to: string): Promise<void> {
  const end = Date.now() + longestMs;
  for (;;) {
    try {
      return await rename(from, to);
    } catch (error) {
      const isHeld = ['EBUSY', 'EPERM', 'EACCES'].includes((error as NodeJS.ErrnoException).code ?? '');
      if (process.platform !== 'win32' || !isHeld || Date.now() > end) throw error;
    }
    await wait(retryMs);
  }
}
