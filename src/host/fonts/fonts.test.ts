/*
 * Sends fonts to a running host over HTTP and checks what it lists, serves, deletes and takes
 * along to another computer. The tests share one host and run in order: the second expects an
 * empty font folder, so the first has to delete what it sent. The later ones start further hosts,
 * for the second computer and for a folder with older files.
 */
import { cpSync, mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { startTestHost, type TestHost } from '../testing/testHost';
import fonts from './domain';

let host: TestHost;
beforeAll(async () => {
  host = await startTestHost({ fonts });
});
afterAll(() => host.stop());

const real = readFileSync('node_modules/@fontsource/bungee/files/bungee-latin-400-normal.woff2');
const send = (name: string, bytes: Buffer) =>
  fetch(`http://localhost:${host.port}/api/fonts`, {
    method: 'POST',
    headers: { 'x-filename': encodeURIComponent(name) },
    body: new Uint8Array(bytes),
  }).then(response => response.json());
const listed = () => host.ask('GET', '/api/fonts');
const fetchFont = (file: string) => fetch(`http://localhost:${host.port}/fonts/${file}`);

it('keeps a font, serves it and lets it go', async () => {
  // Hebrew letters and spaces drop out of the file name, so only `neon` and eight digits of the
  // hash are left, while the shown name keeps them all. The ending in capitals counts as well.
  const { font } = await send('גופן Neon שלי.WOFF2', real);
  expect(font).toEqual({ file: expect.stringMatching(/^neon-[\da-f]{8}\.woff2$/), name: 'גופן Neon שלי' });
  // The same font once more is no second one.
  await send('גופן Neon שלי.woff2', real);
  expect(await listed()).toEqual({ fonts: [font] });

  const served = await fetchFont(font.file.toUpperCase());
  expect(served.headers.get('content-type')).toBe('font/woff2');
  expect(Buffer.from(await served.arrayBuffer()).equals(real)).toBe(true);

  expect(await host.ask('DELETE', `/api/fonts/${font.file}`)).toEqual({ ok: true });
  expect(await listed()).toEqual({ fonts: [] });
  expect((await fetchFont(font.file)).status).toBe(404);
});

it('takes nothing but whole fonts, and touches no other file', async () => {
  // Each is refused for its own reason: an ending that is no font's, ten bytes fewer than the
  // woff2 header states, a beginning that no ttf has, a path that leads out of the folder, and a
  // font that isn't there.
  const refused = await Promise.all([
    send('page.html', real),
    send('broken.woff2', real.subarray(0, -10)),
    send('script.ttf', Buffer.from('<script>')),
    host.ask('DELETE', '/api/fonts/..%2Ftavro.db'),
    host.ask('DELETE', '/api/fonts/other.ttf'),
  ]);
  for (const answer of refused) expect(answer).toMatchObject({ ok: false, message: expect.any(String) });
  expect((await fetchFont('..%2Ftavro.db')).status).toBe(404);
  expect(readdirSync(join(host.folder, 'media', 'fonts'))).toEqual([]);
});

it('moves to another computer with the backup and the folder of the media', async () => {
  const { font } = await send('הגופן שלי.woff2', real);
  const backup = await host.ask('GET', '/api/backup');
  const other = await startTestHost({ fonts });
  cpSync(join(host.folder, 'media'), join(other.folder, 'media'), { recursive: true });
  // The copied folder brings only the file, so its name has to serve as the shown one until the
  // backup restores the real name.
  expect(await other.ask('GET', '/api/fonts')).toEqual({ fonts: [{ file: font.file, name: font.file }] });
  expect(await other.ask('POST', '/api/backup/restore', backup)).toEqual({ ok: true });
  expect(await other.ask('GET', '/api/fonts')).toEqual({ fonts: [font] });
  await other.stop();
});

it('takes along the fonts that lay in a folder of their own', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'tavro-fonts-'));
  mkdirSync(join(folder, 'fonts'));
  writeFileSync(join(folder, 'fonts', 'neon-0a1b2c3d.woff2'), real);
  const later = await startTestHost({ fonts }, { folder });
  expect(await later.ask('GET', '/api/fonts')).toMatchObject({ fonts: [{ file: 'neon-0a1b2c3d.woff2' }] });
  await later.stop();
  rmSync(folder, { recursive: true });
});
