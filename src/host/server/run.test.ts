/*
 * Starts the program in a temporary data folder, set through the environment, and checks a double
 * start, an unusable address note, quoted paths and the wording of start failures. `run` reads the
 * environment at each call, so the stubs must be in place before it.
 */
import { mkdirSync, mkdtempSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, relative } from 'node:path';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { Log } from '../contract';
import { handClock } from '../testing/handClock';
import { CannotStart, readSettings, run } from './run';

const quiet: Log = { info: () => {}, warn: () => {}, error: () => {} };
let folder: string;

beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'tavro-run-'));
  // As it is written on a command line.
  vi.stubEnv('TAVRO_DATA', relative('', folder));
  vi.stubEnv('TAVRO_PORT', '0');
});
afterEach(() => {
  vi.unstubAllEnvs();
  rmSync(folder, { recursive: true, force: true });
});

test('of two that are started at once one runs, and the other opens it', async () => {
  // Left behind by a kill: nobody is there any more.
  writeFileSync(join(folder, 'address'), 'http://localhost:9/');
  const opened: string[] = [];
  const start = () => run({ pages: folder, log: quiet, domains: new Map(), open: at => opened.push(at) });
  // The start that finds the data in use answers null.
  const hosts = (await Promise.all([start(), start()])).filter(host => host !== null);
  expect(hosts).toHaveLength(1);
  const { address, stop } = hosts[0]!;
  // The winner shows its own address, and the other reads it from the note. The stale address
  // gives no answer, so the loser waits and tries again until the winner has overwritten it.
  expect(opened).toEqual([address, address]);
  // A window that is closed while the last things are written asks a second time.
  const error = vi.spyOn(quiet, 'error');
  await Promise.all([stop(), stop()]);
  expect(error).not.toHaveBeenCalled();
  expect(readdirSync(folder)).not.toContain('address');
});

test('the program starts, and saves all at its end, also where the note of its address can’t be touched', async () => {
  // As on Windows, where another program may hold the file.
  mkdirSync(join(folder, 'address'));
  // A folder stands where the note belongs, so both writing and removing it fail; neither may keep
  // the host from starting or stopping.
  const host = await run({ pages: folder, log: quiet, domains: new Map(), open: () => {} });
  host!.context.store.section('kept', { version: 1, initial: () => 0 }).set(7);
  await host!.stop();
  expect(readdirSync(folder)).toContain('tavro.copy.db');
});

test('a folder may be written in quotes', () => {
  vi.stubEnv('TAVRO_DATA', `"${join(folder, 'my data')}"`);
  expect(readSettings().folder).toBe(join(folder, 'my data'));
});

test.each([
  ['a folder that takes no files, though the data file can be written', 1544, /can't be written/],
  ['a full disk on which the program had ended in the middle', 4874, /full/],
])('%s is told in words', async (_, rawCode, words) => {
  const clock = handClock();
  // Throwing from the clock makes the start fail with a chosen SQLite code, without a damaged
  // folder or a full disk.
  clock.now = () => {
    throw Object.assign(new Error('As SQLite says it'), { rawCode });
  };
  const start = run({ pages: folder, log: quiet, domains: new Map(), open: () => {}, clock });
  // An error that `whyNot` doesn't recognise would come through unchanged and fail here.
  await expect(start).rejects.toThrow(CannotStart);
  await expect(start).rejects.toThrow(words);
});
