/*
 * Checks what the start-up helpers conclude about a computer: whether the packages are there,
 * whether a server of this build already answers, and what a failed build says. The first test
 * hands plain objects to `areInstalled`. The second points `isRunning` at a real local server
 * through TAVRO_PORT, and the third runs copies of the tools in a process of their own.
 */
import { spawnSync } from 'node:child_process';
import { cpSync, mkdtempSync, rmSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { expect, onTestFinished, test, vi } from 'vitest';
import { markOfSources } from './buildMark.mjs';
import { areInstalled, isRunning } from './ready.mjs';

test('packages are missing also where those for another processor are installed', () => {
  const [version, optional] = ['1.0.0', true];
  const lock = {
    '': { version },
    'node_modules/fastify': { version },
    'node_modules/db-x64': { version, optional, os: ['linux'], cpu: ['x64'] },
    'node_modules/db-arm64': { version, optional, os: ['linux'], cpu: ['arm64'] },
    'node_modules/css-x64-musl': { version, optional, os: ['linux'], cpu: ['x64'], libc: ['musl'] },
    'node_modules/watcher': { version, optional, os: ['darwin'] },
  };
  const have = (...names: string[]) => {
    const installed = Object.fromEntries(names.map(name => [`node_modules/${name}`, { version }]));
    return areInstalled(lock, installed, { platform: 'linux', arch: 'x64' });
  };
  // On linux x64 the first set is enough, though the musl and darwin packages are absent. The
  // second lacks db-x64 although it is optional, the third lacks fastify.
  expect([have('fastify', 'db-x64'), have('fastify', 'db-arm64'), have('db-x64')]).toEqual([
    true,
    false,
    false,
  ]);
});

test('whoever starts a new version while the old one runs is told to close that first', async () => {
  // The server reads this anew for each request, so assigning it later turns the same server from
  // another build into this one.
  let build = 'older';
  const old = createServer((_request, answer) => answer.end(JSON.stringify({ build })));
  await new Promise<void>(resolve => old.listen(0, 'localhost', resolve));
  onTestFinished(() => void old.close());
  vi.stubEnv('TAVRO_PORT', String((old.address() as AddressInfo).port));
  await expect(isRunning()).rejects.toThrow('Close it first');
  build = markOfSources();
  expect(await isRunning()).toBe(true);
  // `close` takes no new connections; those still open from the earlier calls have to be cut as
  // well, so that the last call finds nobody.
  old.close();
  old.closeAllConnections();
  expect(await isRunning()).toBe(false);
  vi.unstubAllEnvs();
});

test('a folder in which Vite finds nothing is told in words', () => {
  const folder = mkdtempSync(join(tmpdir(), 'tavro-#1-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  for (const tool of ['ready.mjs', 'buildMark.mjs', 'chromium.mjs'])
    cpSync(join(import.meta.dirname, tool), join(folder, 'tools', tool));
  // In a URL a bare "#" would start a fragment; `pathToFileURL` writes it as %23, so the import
  // itself still finds the file.
  const ready = pathToFileURL(join(folder, 'tools', 'ready.mjs'));
  const start = `import('${ready}').then(({ command, build }) => command(build))`;
  const { stderr } = spawnSync(process.execPath, ['-e', start], { encoding: 'utf8' });
  expect(stderr).toMatch('take the "#" out');
});
