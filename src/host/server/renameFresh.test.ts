/*
 * Runs both rename variants against a mocked `rename` to check that they retry only on Windows and
 * only for codes of a held file.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { renameFresh, renameFreshSync } from './renameFresh';

const rename = vi.hoisted(() => vi.fn());
vi.mock('node:fs', () => ({ renameSync: rename }));
vi.mock('node:fs/promises', () => ({ rename: async (...files: string[]) => rename(...files) }));

const { platform } = process;
afterEach(() => {
  Object.defineProperty(process, 'platform', { value: platform });
});

test.each([
  ['win32', 'EBUSY', 'done', 3],
  ['win32', 'EPERM', 'done', 3],
  ['win32', 'ENOENT', 'ENOENT', 1],
  ['linux', 'EPERM', 'EPERM', 1],
])('on %s a fresh file that gives %s twice: %s', async (system, code, outcome, tries) => {
  Object.defineProperty(process, 'platform', { value: system });
  for (const run of [renameFresh, renameFreshSync]) {
    const held = () => {
      throw Object.assign(new Error(code), { code });
    };
    // Two failures, then success: three calls where it retries, one where it gives up.
    rename.mockReset().mockImplementationOnce(held).mockImplementationOnce(held);
    // The async wrapper turns a throw of the synchronous variant into a rejection.
    const renaming = (async () => run('a.part', 'a'))();
    expect(await renaming.then(() => 'done').catch(error => error.code)).toBe(outcome);
    expect(rename).toHaveBeenCalledTimes(tries);
  }
});
