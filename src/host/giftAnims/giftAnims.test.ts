/*
 * Drives the gift animations through a running test host: gifts go in on its road, requests go to
 * its routes, and the answers, the overlay messages and the files in a temporary folder show the
 * result. Each test gets a new folder and host, kept in `folder` and `host`, which the helpers
 * read at the time of the call, so a test may restart the host midway. The download is mocked, so
 * what TikTok delivers is decided within the tests. Order matters inside a test, since later steps
 * build on gifts, choices and files from earlier ones.
 */
import { mkdirSync, mkdtempSync, readFileSync, rmSync, utimesSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { GiftAnimView } from '@/core/model/gifts/giftAnims';
import { download } from '../images/download';
import { startTestHost, type TestHost } from '../testing/testHost';
import giftAnims from './domain';

// Vitest moves this above the imports, so the domain gets the mock as well. Until a test gives it
// a result it answers undefined, which `bring` takes for an address that gave nothing.
vi.mock('../images/download');

const [roar, bloom] = ['a1'.repeat(16), 'b2'.repeat(16)];
const lion = { id: 6369, name: 'Lion' };
const noa = { id: 'noa', name: 'Noa' };
/**
 * Only a Hebrew letter is asked for, so a refusal may be reworded but must still say something to
 * the streamer.
 */
const failed = { ok: false, message: expect.stringMatching(/[א-ת]/) };

let folder: string;
let host: TestHost;
beforeEach(async () => {
  folder = mkdtempSync(join(tmpdir(), 'tavro-'));
  host = await startTestHost({ giftAnims }, { folder });
});
// The host stops first, so that it no longer uses the folder when that is removed.
afterEach(async () => {
  await host.stop();
  rmSync(folder, { recursive: true, force: true });
});

const view = async () => (await host.ask<{ view: GiftAnimView }>('GET', '/api/gift-anims')).view;
const rowOf = async (name: string) => (await view()).gifts.find(gift => gift.name === name);
const lookUp = (query: string) => host.ask('GET', `/api/gift-anim/lookup?${query}`);
const choose = (md5: unknown, gift: object = lion) =>
  host.ask('POST', '/api/gift-anims/manual', { ...gift, md5 });
const get = (path: string, headers = {}) => fetch(`http://localhost:${host.port}${path}`, { headers });

/**
 * Never reset between tests; only the order within a test matters.
 */
let puts = 0;
/** The one put first is the newest, however quickly the others follow. */
function put(id: string, files: Record<string, string>): void {
  const place = join(folder, 'giftAnims', id);
  mkdirSync(place, { recursive: true });
  for (const [name, content] of Object.entries(files)) writeFileSync(join(place, name), content);
  // In seconds: the first put gets 1,699,999,999 and the second 1,699,999,998, so the first is the
  // newer.
  const at = 1_700_000_000 - ++puts;
  // Must follow the writing, because a new file changes the folder's own time, and the library
  // sorts by that.
  utimesSync(place, at, at);
}

test('an animation comes from the live room, and the streamer’s own choice goes before it', async () => {
  expect(await rowOf('Lion')).toMatchObject({ md5: null, status: 'none' });
  const gift = { type: 'gift', user: noa, gift: 'Lion', giftId: 6369, coins: 29_999, count: 1 } as const;
  host.context.road.handle({ ...gift, anim: roar }, { source: 'live' });
  // A gift without an animation still counts as checked, hence 2 checked and 1 with an asset.
  host.context.road.handle({ ...gift, gift: 'Rose', giftId: 5655 }, { source: 'live' });
  expect(await rowOf('Lion')).toMatchObject({ md5: roar, status: 'learned', source: 'auto' });
  expect((await view()).diagnostics).toEqual({ checked: 2, withAsset: 1, inLiveStudio: 0 });

  expect(await choose(bloom)).toEqual({ ok: true });
  expect(await rowOf('Lion')).toMatchObject({ md5: bloom, source: 'manual' });
  expect(await lookUp('gift=lion')).toEqual({ md5: bloom, manual: true });
  // Refused are an id that is a path, no id at all, and a gift that has no name.
  for (const refused of [await choose('../../etc'), await choose(undefined), await choose(roar, { id: 1 })])
    expect(refused).toEqual(failed);

  // The same folder is used again, so both the choice and what was learned have to come back from
  // disk. The new host goes into `host` for `afterEach` to stop.
  await host.stop();
  host = await startTestHost({ giftAnims }, { folder });
  expect(await lookUp('gift=Lion')).toEqual({ md5: bloom, manual: true });
  // Null takes the choice back, and the learned animation shows through again.
  await choose(null);
  expect(await lookUp('gift=Lion')).toEqual({ md5: roar, manual: false });
});

test('shows a gift on the overlays as a trial', async () => {
  const screen = await host.page({ t: 'hello', role: 'overlay', orientation: 'portrait' });
  await choose(roar);
  const show = () => host.ask('POST', '/api/gift-anims/show', lion);
  expect(await show()).toEqual({ ok: true, message: expect.stringContaining('לא נראה') });
  expect((await screen.next('topGiftShow')).show).toMatchObject({ gift: 'Lion', coins: 29_999, anim: roar });
  // Every plain object inherits something called "constructor", so a careless lookup by name would
  // find a gift here.
  expect(await host.ask('POST', '/api/gift-anims/show', { id: 1, name: 'constructor' })).toEqual(failed);
  // The first overlay got the show but isn't linked to `topGift`, so the answer carried a remark;
  // with this page there it has none.
  await host.page({ t: 'hello', role: 'overlay', orientation: 'portrait', link: 'topGift' });
  expect(await show()).toEqual({ ok: true });
});

test('serves the animations that are here, and says which are missing', async () => {
  expect(await host.ask('GET', `/api/gift-anim/${roar}.json`)).toEqual({ state: 'missing', box: null });
  expect((await get(`/api/gift-anim/${roar}.webm`)).status).toBe(404);
  expect(await host.ask('GET', '/api/tiktok-anims')).toEqual({ anims: [] });

  const box = { x: 0, y: 512, w: 720, h: 768, vw: 720, vh: 1280 };
  put(roar, { 'ready.webm': 'moving pictures', 'ready.json': JSON.stringify(box) });
  const anim = { w: 80, h: 128, videoW: 160, videoH: 128, rgb: [0, 0, 80, 128], alpha: [80, 0, 80, 128] };
  put(bloom, { 'packed.mp4': 'packed', 'packed.json': JSON.stringify(anim) });
  // Broken JSON, as a write cut short would leave it. `details` answers null for it, so this
  // animation must appear in none of the lists below.
  put('c3'.repeat(16), { 'packed.mp4': 'half', 'packed.json': '{"w":80' });

  expect(await host.ask('GET', `/api/gift-anim/${roar}.json`)).toMatchObject({ state: 'ready', box });
  // Both ends of a range count: "moving " takes bytes 0 to 6, and "pictures" bytes 7 to 14.
  const part = await get(`/api/gift-anim/${roar}.webm?card=1`, { range: 'bytes=7-14' });
  expect([part.status, part.headers.get('content-type'), await part.text()]).toEqual([
    206,
    'video/webm',
    'pictures',
  ]);
  expect(await lookUp('gift=Rose')).toMatchObject({ md5: null });
  await choose(bloom);
  // With `any=1` a gift that has no animation borrows the newest one, here `roar` because it was
  // put first. A gift with its own choice keeps it.
  for (const [query, found] of [
    ['gift=Rose&any=1', { md5: roar, manual: false }],
    ['gift=Lion&any=1', { md5: bloom, manual: true }],
    ['gift=Lion', { md5: bloom, manual: true }],
  ] as const)
    expect(await lookUp(query)).toEqual(found);
  // Without the choice no gift uses `bloom`, which makes it unmatched below.
  await choose(null);

  expect(await host.ask('GET', '/api/tiktok-anims')).toEqual({
    anims: [{ id: bloom, ...anim, sound: false }],
  });
  expect((await view()).unmatched).toEqual([bloom]);
  expect(await (await get(`/api/tiktok-anims/${bloom}/video`)).text()).toBe('packed');
  // No sound was put there, the description isn't served as a file, and an encoded slash must not
  // lead out of the folder.
  for (const path of [`${bloom}/audio`, `${bloom}/packed.json`, '..%2Fdata/video'])
    expect((await get(`/api/tiktok-anims/${path}`)).status).toBe(404);
});

test('an animation comes from TikTok when it is to be shown, and what is in the way is told in words', async () => {
  const { road, services } = host.context;
  const gift = { type: 'gift', user: noa, gift: 'Lion', giftId: 6369, coins: 29_999, count: 1 } as const;
  const packed = readFileSync(join(import.meta.dirname, 'testing/packed.zip'));
  const state = (id = roar) => host.ask<{ state: string }>('GET', `/api/gift-anim/${id}.json`);
  const missing = async () => (await rowOf('Lion'))?.missing;
  road.handle({ ...gift, anim: roar }, { source: 'live' });
  expect([await state(), await missing()]).toEqual([
    { state: 'missing', box: null },
    expect.stringContaining('לא מסר'),
  ]);

  // From here an address is known, so nothing is in the way until a download has failed.
  services.find('giftAnims')!.locate(roar, ['https://a.test/gone', 'https://b.test/lion']);
  expect(await missing()).toBe('');
  vi.mocked(download).mockResolvedValue(null);
  expect(await state()).toMatchObject({ state: 'pending' });
  // Waits on the row, which only reports the trouble; asking for the state is what starts a
  // download.
  await vi.waitFor(async () => expect(await missing()).toContain('לא ירדה'));
  expect(await state()).toMatchObject({ state: 'missing' });

  vi.mocked(download).mockImplementation(async address => (address.endsWith('lion') ? packed : null));
  // Just over the 60,000 ms that a failed id rests. Before that, asking again answers missing and
  // starts nothing.
  await host.clock.pass(61_000);
  expect(await state()).toMatchObject({ state: 'pending' });
  const anim = {
    id: roar,
    w: 80,
    h: 128,
    videoW: 160,
    videoH: 128,
    rgb: [0, 0, 80, 128],
    alpha: [80, 0, 80, 128],
  };
  // The box is the lower part of the picture: 128 * 0.4 = 51.2, rounded to 51, which leaves a
  // height of 77.
  await vi.waitFor(async () =>
    expect(await state()).toEqual({
      state: 'ready',
      box: { x: 0, y: 51, w: 80, h: 77, vw: 80, vh: 128 },
      packed: { ...anim, sound: false },
    }),
  );
  expect(await rowOf('Lion')).toMatchObject({ status: 'ready', missing: '' });
  expect((await get(`/api/tiktok-anims/${roar}/video`)).status).toBe(200);

  // A zip has its end record last, so the cut file has none: `unzip` throws and `unpackAnim`
  // answers null. That counts as unreadable, which is not tried again after a rest.
  vi.mocked(download).mockResolvedValue(packed.subarray(0, 2000));
  services.find('giftAnims')!.locate(bloom, ['https://a.test/bloom']);
  await choose(bloom);
  await state(bloom);
  await vi.waitFor(async () => expect(await state(bloom)).toMatchObject({ state: 'failed' }));
  expect(await missing()).toContain('לא מכיר');
});
