import { renameSync } from 'node:fs';
import { rename } from 'node:fs/promises';
import { setTimeout as wait } from 'node:timers/promises';

const longestMs = 30_000;
/** Nothing else happens meanwhile. */
const longestSyncMs = 5_000;
const retryMs = 250;

/** Renames a file that has just been written: on Windows a virus scanner may hold it for a moment. */
export async function renameFresh(from: string, to: string): Promise<void> {
  for (const end = performance.now() + longestMs; ; await wait(retryMs)) {
    try {
      return await rename(from, to);
    } catch (error) {
      if (!isHeld(error) || performance.now() > end) throw error;
    }
  }
}

/** The same where the program can't go on before it is done, as at its start. */
export function renameFreshSync(from: string, to: string): void {
  const clock = new Int32Array(new SharedArrayBuffer(4));
  for (const end = performance.now() + longestSyncMs; ; Atomics.wait(clock, 0, 0, retryMs)) {
    try {
      renameSync(from, to);
      return;
    } catch (error) {
      if (!isHeld(error) || performance.now() > end) throw error;
    }
  }
}

const isHeld = (error: unknown): boolean =>
  process.platform === 'win32' &&
  ['EBUSY', 'EPERM', 'EACCES'].includes((error as NodeJS.ErrnoException).code ?? '');
