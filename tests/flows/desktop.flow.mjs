import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { register } from 'node:module';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { constants, runInThisContext } from 'node:vm';
import { expect, onTestFinished, test } from 'vitest';
import { buildFolder } from '../../tools/buildMark.mjs';
import { build } from '../../tools/ready.mjs';

/** Node's own: the test runner's would load the built application as if it were a source. */
const load = runInThisContext('path => import(path)', {
  importModuleDynamically: constants.USE_MAIN_CONTEXT_DEFAULT_LOADER,
});

test('the window shows the start, then the dashboard with its bridge, and remembers how it was', async () => {
  build(['desktop']);
  const folder = mkdtempSync(join(tmpdir(), 'tavro-'));
  onTestFinished(() => rmSync(folder, { recursive: true, force: true }));
  const application = pathToFileURL(join(buildFolder, 'desktop', 'loader.mjs')).href;
  const standIn = new URL('electronStandIn.mjs', import.meta.url).href;
  Object.assign(process.env, {
    TAVRO_PORT: '0',
    TAVRO_DATA: folder,
    TAVRO_ROOM: 'http://127.0.0.1:9',
    TAVRO_TEST_APPLICATION: application,
  });
  const hook = `export const resolve = (name, context, next) =>
    name === 'electron' ? { url: '${standIn}', shortCircuit: true } : next(name, context);`;
  register(`data:text/javascript,${encodeURIComponent(hook)}`);

  const { desk, ended } = await load(standIn);
  await load(application);
  await expect.poll(() => desk.window?.visible, { timeout: 20_000 }).toBe(true);
  const { window } = desk;
  const page = await window.page;
  const shownAt = Date.now();
  await page.locator('.steps .on', { hasText: 'מכין את הממשק' }).waitFor();
  await page.waitForURL('http://localhost:*/');
  expect(Date.now() - shownAt).toBeGreaterThan(1500);
  await page.locator('.side').waitFor();

  expect(await page.evaluate(() => window.desktop.copy('שלום'))).toBe(true);
  expect(desk.copied).toBe('שלום');
  expect(await page.evaluate(() => window.desktop.update.status())).toMatchObject({ state: 'unavailable' });
  window.minimize();
  await page.locator('html[data-away]').waitFor();
  window.restore();
  await page.locator('html:not([data-away])').waitFor();

  const saved = await page.evaluate(async () => {
    const { settings } = await (await fetch('/api/data')).json();
    const body = JSON.stringify({ ...settings, signApiKey: 'sesame-1234' });
    return (await fetch('/api/settings', { method: 'PUT', body })).json();
  });
  expect(saved).toEqual({ ok: true });

  const stopped = page
    .waitForEvent('websocket')
    .then(socket =>
      socket.waitForEvent('framereceived', frame => String(frame.payload).startsWith('{"t":"stop"')),
    );
  await page.reload();
  await page.locator('.side').waitFor();
  desk.keys.get('Ctrl+Alt+S')();
  await stopped;

  window.close();
  await ended();
  expect(desk).toMatchObject({ exitCode: 0, errors: [] });
  // The stand-in's way to seal a text is to turn it around.
  const stored = readFileSync(join(folder, 'tavro.db'), 'latin1');
  expect([stored.includes('sesame-1234'), stored.includes('4321-emases')]).toEqual([false, true]);
  expect(JSON.parse(readFileSync(join(folder, 'window', 'state.json'), 'utf8'))).toMatchObject({
    bounds: { x: 10, y: 20 },
    language: 'he',
  });
});
