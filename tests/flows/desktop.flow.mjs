import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { startApplication } from './application.mjs';

test('the window shows the start, then the dashboard with its bridge, and remembers how it was', async () => {
  const { desk, ended, folder } = await startApplication();
  const { window } = desk;
  const page = await window.page;
  await page.waitForURL('http://localhost:*/');
  // On a busy machine it is over before a test could look.
  const start = window.left.at(-1);
  expect(start.html).toMatch(/class="on">מכין את הממשק/);
  expect(start.time).toBeGreaterThan(1500);
  await page.locator('.sidebar').waitFor();

  expect(await page.evaluate(() => window.desktop.copy('שלום'))).toBe(true);
  expect(desk.copied).toBe('שלום');
  expect(await page.evaluate(() => window.desktop.update.status())).toMatchObject({ state: 'unavailable' });
  const asked = new Map();
  for (const right of ['media', 'clipboard-sanitized-write'])
    desk.mayAsk(null, right, yes => asked.set(right, yes));
  // The microphone and camera are refused, writing to the clipboard is granted.
  expect([...asked.values()]).toEqual([false, true]);
  expect(desk.menu[0].submenu).toContainEqual(
    expect.objectContaining({ role: 'zoomIn', accelerator: 'Ctrl+=' }),
  );
  window.minimize();
  await page.locator('html[data-away]').waitFor();
  await page.reload();
  await page.locator('html[data-away] .sidebar').waitFor();
  window.restore();
  await page.locator('html:not([data-away])').waitFor();

  const saved = await page.evaluate(async () => {
    const { settings } = await (await fetch('/api/data')).json();
    const body = JSON.stringify({ ...settings, signApiKey: 'sesame-1234' });
    return (await fetch('/api/settings', { method: 'PUT', body })).json();
  });
  expect(saved).toEqual({ ok: true });

  // Listens before the reload, because the page opens its socket while loading and an event that
  // has passed isn't told again.
  const stopped = page
    .waitForEvent('websocket')
    .then(socket =>
      socket.waitForEvent('framereceived', frame => String(frame.payload).startsWith('{"t":"stop"')),
    );
  await page.reload();
  await page.locator('.sidebar').waitFor();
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
