/*
 * Runs a copy of the loader in a folder of its own, in a new Node process each time, beside a tiny
 * host script that prints one word. The word shows which code ran, and the bytes of the kept file
 * show whether it was written anew.
 */
import { spawnSync } from 'node:child_process';
import { copyFileSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished, test } from 'vitest';

test('goes on from what it has compiled, never from what is damaged or was made of other code', () => {
  const folder = mkdtempSync(join(tmpdir(), 'tavro-loader-'));
  onTestFinished(() => rmSync(folder, { recursive: true, force: true }));
  const loader = join(folder, 'main.mjs');
  copyFileSync(join(import.meta.dirname, 'loader.mjs'), loader);
  const compiled = join(folder, 'host.js.compiled');
  // The loader calls what the script evaluates to, so this must be a function.
  const host = (says: string) =>
    writeFileSync(join(folder, 'host.js'), `(async () => { console.log('${says}'); })`);
  const run = (...options: string[]) => {
    const { stdout, stderr } = spawnSync(process.execPath, [...options, loader], { encoding: 'utf8' });
    expect(stderr).toBe('');
    return stdout.trim();
  };

  host('one');
  expect(run()).toBe('one');
  const kept = readFileSync(compiled);
  expect(run()).toBe('one');
  expect(readFileSync(compiled)).toEqual(kept);

  // Two versions of Node may have the same one of the engine, each with changes of its own.
  const other = "data:text/javascript,Object.defineProperty(process, 'version', { value: 'v20.0.0' })";
  expect(run('--import', other)).toBe('one');
  expect(readFileSync(compiled)).not.toEqual(kept);

  // The engine itself only looks how long the code is.
  host('two');
  // Both words have three letters, so the code keeps its length and only the digest tells them
  // apart.
  expect(run()).toBe('two');

  const damaged = readFileSync(compiled);
  // The digest at the front stays, but the data behind it no longer fits.
  damaged.fill(0, damaged.length / 2);
  writeFileSync(compiled, damaged);
  expect(run()).toBe('two');
});
