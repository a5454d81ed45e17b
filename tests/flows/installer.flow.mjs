/*
 * Packs the application once into a temporary folder, then tests that copy. The first test checks
 * that the packages its code imports can be loaded there, then runs its host through a crash; the
 * second opens its window. Both need the path that the setup leaves in `program`.
 */
import { execFile } from 'node:child_process';
import { mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { startApplication } from './application.mjs';
import { startTavro } from './tavro.mjs';

const run = promisify(execFile);
const root = join(import.meta.dirname, '../..');
/** Far from the sources and their packages. */
const place = mkdtempSync(join(tmpdir(), 'tavro-installed-'));
let program;

// What an installer puts on a computer, but for Electron's own files.
beforeAll(async () => {
  const electron = join(place, 'electron');
  mkdirSync(join(electron, 'resources'), { recursive: true });
  // An empty file takes the place of Electron's binary, so the packed folder can't run by itself;
  // the tests start what lies in `program`.
  writeFileSync(join(electron, 'electron'), '');
  const pack = join(root, 'tools', 'installer.mjs');
  const others = [`-c.electronDist=${electron}`, `-c.directories.output=${place}`];
  await run(process.execPath, [pack, '--linux', 'dir', ...others]);
  // Its name tells the kind of processor, too.
  const folder = readdirSync(place).find(name => name.endsWith('unpacked'));
  program = join(place, folder, 'resources', 'app');
}, 120_000);
afterAll(() => rmSync(place, { recursive: true, force: true }));

test('the installed host finds all its packages, serves the pages and keeps its data', async () => {
  // Takes the .mjs files at the top and those directly in `parts`, such as 'host.mjs'; what lies
  // in node_modules is left out.
  const code = readdirSync(program, { recursive: true })
    .filter(file => /^[^/]*(parts\/[^/]*)?\.mjs$/.test(file))
    .map(file => readFileSync(join(program, file), 'utf8'))
    .join('\n');
  // Names that begin with a dot or a slash are the program's own files and don't match. Node's
  // modules and Electron need no package.
  const packages = new Set(
    [...code.matchAll(/^import .*?["']([^."'][^"']*)["'];$|import\(["']([^."'][^"']*)["']\)/gm)]
      .map(([, ...names]) => names.find(Boolean))
      .filter(name => !/^(node:|electron$)/.test(name)),
  );
  // Guards the search itself: if the pattern found nothing, the loop of imports below would pass
  // without loading a thing.
  expect([...packages]).toEqual(expect.arrayContaining(['fastify', 'libsql', 'youtubei.js']));
  const load = `for (const name of ${JSON.stringify([...packages])}) await import(name);`;
  // Code given by `-e` resolves packages from the working directory, so they have to come from the
  // installed folder.
  await run(process.execPath, ['--input-type=module', '-e', load], { cwd: program });

  // Wanted by most licences, and some packages have the text in no other file.
  expect(readFileSync(join(program, 'node_modules/agent-base/README.md'), 'utf8')).toMatch(
    /Permission is hereby granted/,
  );

  const tavro = await startTavro({ program: join(program, 'host.mjs') });
  const page = await tavro.open('/');
  await page.locator('.sidebar').waitFor();
  const auction = { durationSec: 123 };
  const saved = await fetch(new URL('/api/config/auction', tavro.address), {
    method: 'PUT',
    body: JSON.stringify(auction),
  });
  expect(await saved.json()).toEqual({ ok: true });
  // The setting was confirmed as saved, so it has to survive a kill without a goodbye.
  await tavro.kill();
  await tavro.startAgain();
  expect((await tavro.told('data')).data.auction).toMatchObject(auction);
  expect(await (await fetch(new URL('/licences.txt', tavro.address))).text()).toContain('react');
});

test('its window comes up from where it was installed', async () => {
  const { desk, ended } = await startApplication({ program });
  const page = await desk.window.page;
  await page.locator('.sidebar').waitFor();
  desk.window.close();
  await ended();
  expect(desk).toMatchObject({ exitCode: 0, errors: [] });
});
