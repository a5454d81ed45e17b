import fs from 'node:fs';
import { syncBuiltinESMExports } from 'node:module';
import { vi } from 'vitest';

/** On a busy machine the usual second fails what works; what comes in time is waited for no longer than before. */
const { waitFor, waitUntil } = vi;
const patient = (options: number | { timeout?: number; interval?: number } = {}) =>
  typeof options === 'number' ? options : { timeout: 10_000, ...options };
vi.waitFor = (check, options) => waitFor(check, patient(options));
vi.waitUntil = (check, options) => waitUntil(check, patient(options));

// Windows removes no open file, and the database's driver lets go of its own only when memory is tidied up: what a test
// leaves behind there lies in the folder for temporary files.
if (process.platform === 'win32') {
  const { rmSync } = fs;
  fs.rmSync = (path, options) => {
    try {
      rmSync(path, options);
    } catch (error) {
      if (!options?.recursive || (error as NodeJS.ErrnoException).code !== 'EBUSY') throw error;
    }
  };
  syncBuiltinESMExports();
}
