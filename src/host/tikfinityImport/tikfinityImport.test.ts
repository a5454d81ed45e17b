import { mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { createServer, get as plainGet } from 'node:http';
import type { get } from 'node:https';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { Readable } from 'node:stream';
import { gzipSync } from 'node:zlib';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { newVip } from '@/core/model/data/newRecords';
import type { ImportPreview, ImportStatus } from '@/core/model/service/tikfinityImport';
import media from '../media/domain';
import { startTestHost, type TestHost } from '../testing/testHost';
import viewers from '../viewers/domain';
import tikfinityImport from './domain';
import { type OpenAddress, openAddress } from './openAddress';
import { largestExport } from './readExport';

const sample = (name: string) => readFileSync(join(import.meta.dirname, 'testing', name), 'utf8');
const main = { name: 'export (1).tfc', text: sample('main.tfc') };
const second = { name: 'second.json', text: sample('otherSpelling.json') };
const film = Buffer.from('\x1aE\xdf\xa3 a film', 'latin1');
const sound = Buffer.from('ID3 a sound', 'latin1');

let host: TestHost;
let folder: string;
/** What the web has, by the end of the address. */
const web = new Map<string, Buffer>();
const open = vi.fn<OpenAddress>(async address => {
  const bytes = web.get(address.slice(address.lastIndexOf('/') + 1));
  return bytes ? { bytes: Readable.from([bytes]), type: '' } : null;
});

beforeEach(async () => {
  folder = mkdtempSync(join(tmpdir(), 'tavro-clips-'));
  web.clear();
  for (const name of ['horn.mp3', 'follow.mp3']) web.set(name, sound);
  for (const name of ['8f2c.mp4', 'dana.webm']) web.set(name, film);
  open.mockClear();
  host = await startTestHost({ media, viewers, import: context => tikfinityImport(context, open) });
});
afterEach(async () => {
  await host.stop();
  rmSync(folder, { recursive: true });
});

interface Previewed {
  ok: boolean;
  message?: string;
  token: string;
  preview: ImportPreview;
}
const preview = (...files: object[]) =>
  host.ask<Previewed>('POST', '/api/import/tikfinity/preview', { files });

const all = { automations: true, vips: true, sounds: true, timers: true, viewers: true };
const settings = { tts: true, points: true, subathon: true };
async function begin({ token, preview }: Previewed, change: object = {}, options: object = {}) {
  const sources = preview.sources.map(({ key }) => key);
  const choice = { ...all, ...settings, sources, ...change };
  return host.ask('POST', '/api/import/tikfinity', { token, choice, folder: '', download: true, ...options });
}
const status = async () => (await host.ask<{ status: ImportStatus }>('GET', '/api/import/status')).status;
async function finish(...order: Parameters<typeof begin>) {
  expect(await begin(...order)).toEqual({ ok: true });
  await vi.waitFor(async () => expect((await status()).phase).toMatch(/done|error|cancelled/));
  return status();
}
const setup = () => host.context.data.current;

test('a whole export comes along, and what can’t is told', async () => {
  const previewed = await preview(main);
  expect(previewed.preview.sources).toEqual([
    {
      key: 'profile Main',
      file: main.name,
      profile: 'Main',
      counts: { automations: 3, vips: 1, sounds: 1, timers: 1, media: 4, viewers: 2 },
      settings: ['tts', 'points', 'subathon'],
    },
  ]);
  const skipped = ['Car', 'Lost', 'Moon', 'Nobody calls me'].map(name => expect.stringContaining(name));
  expect(previewed.preview).toMatchObject({ errors: [], updates: 0, conflicts: [], skipped });
  expect(setup().automations).toEqual([]);

  const page = await host.page();
  const { result } = await finish(previewed);
  expect(result).toEqual({
    ...{ automations: 3, vips: 1, sounds: 1, timers: 1, viewers: 2, settings: ['tts', 'points', 'subathon'] },
    ...{ copied: 0, downloaded: 4, reused: 0, missing: 0, conflicts: [], skipped },
    screensAdded: ['2'],
    switchedOff: [],
  });
  await page.caughtUp();
  expect(await page.next('import')).toMatchObject({ status: { phase: 'done' } });

  const { automations, vips, tts, points, timer, profiles } = setup();
  const url = expect.stringMatching(/^\/media\/\w+\.(webm|mp3)$/);
  expect(automations).toMatchObject([
    {
      ...{ name: 'Dragon: roar! + Horn', trigger: 'gift_named', value: 'Rose', mode: 'all', cooldown: 5 },
      actions: [
        { type: 'media', url, volume: 0.6, screen: 2 },
        { type: 'sound', url },
        { type: 'tts', text: '{nickname} sent {giftname}' },
      ],
    },
    { trigger: 'gift_min', value: '500', enabled: false, audience: 'followers', mode: 'random' },
    { trigger: 'command', value: '!car', actions: [{ type: 'chat' }] },
    { trigger: 'interval', value: '10' },
    { trigger: 'follow', group: 'צלילים', actions: [{ type: 'sound', url, volume: 0.5 }] },
  ]);
  expect(vips).toMatchObject([
    { handle: 'dana.live', trigger: 'join', media: url, message: 'Welcome {שם}', enabled: true },
  ]);
  expect(tts).toMatchObject({ enabled: true, rate: 2, volume: 0.5, command: '!say', mode: 'all' });
  expect(points).toMatchObject({ name: 'Stars', perCoin: 2, perFollow: 10 });
  expect(timer).toMatchObject({
    startMinutes: 30,
    rules: [
      { trigger: 'coins', seconds: 1, every: 2 },
      { trigger: 'follow', seconds: 20, every: 1 },
    ],
  });
  expect(profiles[0]!.widgets.at(-1)).toMatchObject({ kind: 'screen', settings: { screen: 2 } });
  expect(host.context.services.find('viewers')!.find('dana.live')).toMatchObject({
    points: 120.5,
    coins: 900,
  });
});

test('a rule that presses keys waits for the streamer, and an entrance shows no placeholder', async () => {
  const text = main.text
    .replace('"ttsText": "{nickname} sent', '"keystrokes": "^{ESC}cmd~", "ttsText": "{nickname} sent')
    .replace('Welcome {nickname}', 'You said {comment}, @{username}');
  const { result } = await finish(await preview({ name: 'a.tfc', text }));
  const off = setup().automations.filter(({ enabled }) => !enabled);
  expect(off.map(({ name }) => name)).toEqual(['Dragon: roar! + Horn', 'Dragon: roar! + Horn', 'Follow me']);
  expect(result!.switchedOff).toEqual(off.map(({ name }) => expect.stringContaining(name)));
  expect(setup().vips[0]!.message).toBe(newVip().message);

  // Once the streamer has let it, the same file changes nothing about that.
  const approved = setup().automations.map(rule => ({ ...rule, enabled: true }));
  host.context.data.update('automations', approved);
  const again = await finish(
    await preview({ name: 'a.tfc', text: text.replace('"enabled": false', '"enabled": true') }),
  );
  expect([again.result!.switchedOff, setup().automations]).toEqual([[], approved]);
});

test('a second import brings the first up to date, and never takes points away', async () => {
  await finish(await preview(main));
  const ids = () => [...setup().automations, ...setup().vips].map(({ id }) => id);
  const [before, profiles] = [ids(), setup().profiles];
  const { addPoints } = host.context.services.find('viewers')!;
  addPoints({ id: 'dana.live', name: 'Dana' }, 1000);
  addPoints({ id: 'noa', name: 'Noa' }, -5);

  const again = await preview({ name: 'export.tfc', text: main.text.replace('"Rose"', '"Lion"') });
  expect(again.preview).toMatchObject({ updates: before.length, conflicts: [] });
  const { result } = await finish(again);
  expect(result).toMatchObject({ automations: 0, vips: 0, reused: 4, downloaded: 0, screensAdded: [] });
  expect(ids()).toEqual(before);
  expect([setup().automations[0]!.value, setup().profiles]).toEqual(['Lion', profiles]);
  const points = ['dana.live', 'noa'].map(id => host.context.services.find('viewers')!.find(id)!.points);
  expect(points).toEqual([1120.5, 10]);
});

test('an export is read whatever its version calls things, and what several profiles have comes once', async () => {
  const packed = gzipSync(second.text).toString('base64');
  const previewed = await preview(main, { name: 'packed.tfc', text: packed });
  expect(previewed.preview.sources[1]).toMatchObject({
    profile: 'Second',
    counts: { automations: 2, media: 1 },
    settings: ['points'],
  });
  const onlySecond = { sources: [previewed.preview.sources[1]!.key], points: false };
  expect((await finish(previewed, onlySecond)).result).toMatchObject({
    automations: 2,
    downloaded: 1,
    settings: [],
  });
  expect(setup().automations).toMatchObject([
    { name: 'Any gift', trigger: 'gift_any', enabled: true, actions: [{ type: 'sound' }, { type: 'tts' }] },
    { trigger: 'like', value: '250' },
  ]);

  const copy = { name: 'copy.tfc', text: main.text.replace('"Main"', '"Copy"') };
  expect((await finish(await preview(main, copy))).result).toMatchObject({ automations: 3, vips: 1 });
  // What the streamer has made alike by hand stays, and isn't doubled.
  host.context.store
    .section('tikfinityImport', { version: 1, initial: Object })
    .set({ items: {}, media: {} });
  const made = await preview(main);
  expect(made.preview.conflicts).toHaveLength(6);
  expect(made.preview.updates).toBe(0);
});

test('clips come from the streamer’s folder first; without any, an entrance waits switched off', async () => {
  mkdirSync(join(folder, 'old'));
  writeFileSync(join(folder, 'old', 'Dragon_ roar!.webm'), film);
  writeFileSync(join(folder, 'horn.mp3'), 'no sound at all');
  const previewed = await preview(main);
  const { result } = await finish(previewed, {}, { folder, download: false });
  expect(open).not.toHaveBeenCalled();
  expect(result).toMatchObject({ copied: 1, missing: 3, vips: 1 });
  const { vips, automations } = setup();
  expect(vips).toMatchObject([{ media: '', enabled: false, message: 'Welcome {שם}' }]);
  expect(automations[0]!.actions.map(({ url }) => Boolean(url))).toEqual([true, false, false]);

  expect((await finish(previewed)).result).toMatchObject({ reused: 1, downloaded: 3, missing: 0 });
  expect(setup().vips).toMatchObject([{ media: expect.stringMatching(/webm$/), enabled: true }]);
  expect(await begin(previewed, {}, { folder: join(folder, 'nowhere') })).toMatchObject({ ok: false });
});

test('a file that several use is found in the folder by any of its names', async () => {
  const text = main.text.replace('"Horn"', '"Big horn"').replace('follow.mp3', 'horn.mp3');
  writeFileSync(join(folder, 'Big horn.mp3'), sound);
  const previewed = await preview({ name: 'a.tfc', text });
  expect((await finish(previewed, {}, { folder, download: false })).result).toMatchObject({ copied: 1 });
});

test('a folder is found also in the quotes with which Windows copies its path', async () => {
  writeFileSync(join(folder, 'Dragon roar.webm'), film);
  const previewed = await preview(main);
  const { result } = await finish(previewed, {}, { folder: `"${folder}"`, download: false });
  expect(result).toMatchObject({ copied: 1 });
});

test('an import that is cancelled saves nothing, and its files serve the next one', async () => {
  const previewed = await preview(main);
  let reach = () => {};
  const reached = new Promise<void>(resolve => {
    reach = resolve;
  });
  const usual = open.getMockImplementation()!;
  open.mockImplementationOnce(usual).mockImplementationOnce((_, signal) => {
    reach();
    return new Promise((_resolve, reject) =>
      signal.addEventListener('abort', () => reject(new Error('cancelled'))),
    );
  });
  const before = setup();
  expect(await host.ask('POST', '/api/import/tikfinity/cancel')).toMatchObject({ ok: false });
  await begin(previewed);
  await reached;
  expect(await begin(previewed)).toMatchObject({ ok: false });
  expect(await status()).toMatchObject({ phase: 'media', done: 1, total: 4 });
  expect(await host.ask('POST', '/api/import/tikfinity/cancel')).toEqual({ ok: true });
  await vi.waitFor(async () => expect((await status()).phase).toBe('cancelled'));
  expect(setup()).toBe(before);
  expect(host.context.services.find('viewers')!.find('noa')).toBeNull();
  expect((await finish(previewed)).result).toMatchObject({ reused: 1, downloaded: 3 });
  expect(host.complaints).toEqual([]);
});

test('a setup that can’t be saved leaves everything as it was, and can be imported once more', async () => {
  const previewed = await preview(main);
  const before = setup();
  vi.spyOn(host.context.data, 'updateAll').mockReturnValueOnce({ ok: false, message: 'the disk is full' });
  expect(await finish(previewed)).toMatchObject({ phase: 'error', error: 'the disk is full' });
  expect(setup()).toBe(before);
  expect((await finish(previewed)).result).toMatchObject({ automations: 3, vips: 1 });
});

test.each([
  ['another program’s file', '{"scenes":[{"name":"x"}]}', 'TikFinity'],
  ['no file of settings at all', 'PK\u0003\u0004', 'TikFinity'],
  ['an encrypted export', 'U2FsdGVkX1+7yq0Zb1Yt0w==', 'הצפין'],
  ['a backup of this program', '{"tavroBackup":1,"data":{"tts":{"enabled":true}}}', 'TAVRO'],
  ['a huge one', `{"events":[],"x":"${'x'.repeat(largestExport)}"}`, '25MB'],
  [
    'a packed one that is huge',
    gzipSync(`{"x":"${'x'.repeat(2 * largestExport)}"}`).toString('base64'),
    'TikFinity',
  ],
  ...[
    'http://127.0.0.1:4410/api/backup?x=.mp4',
    'https://192.168.1.1/a.mp4',
    'http://[::1]/a.mp4',
    'http://pc/a.mp4',
  ].map(address => [
    `one that names ${address}`,
    main.text.replace(/https:[^"]*8f2c.mp4/, address),
    'כתובות',
  ]),
])('%s changes nothing, and the reason is told', async (_, text, reason) => {
  const before = setup();
  expect(await preview({ name: 'a.tfc', text })).toEqual({
    ok: false,
    message: expect.stringContaining(reason!),
  });
  const beside = await preview({ name: 'a.tfc', text }, second);
  expect(beside.preview.errors).toEqual([{ file: 'a.tfc', message: expect.stringContaining(reason!) }]);
  expect(beside.preview.sources).toHaveLength(1);
  expect([setup(), (await status()).phase]).toEqual([before, 'idle']);
});

test('a download follows a server that has moved, but never into the streamer’s network', async () => {
  const places: Record<string, string> = { '/moved': '/clip', '/inside': 'https://10.0.0.1/clip' };
  const internet = createServer(({ url = '' }, response) => {
    if (places[url]) response.writeHead(302, { location: places[url] }).end();
    else response.writeHead(url === '/clip' ? 200 : 404, { 'content-type': 'video/webm' }).end(film);
  });
  await new Promise<void>(resolve => internet.listen(0, '127.0.0.1', resolve));
  const { port } = internet.address() as AddressInfo;
  const request = ((url: URL, options: object, answer: never) =>
    plainGet({ ...options, agent: undefined, port, path: url.pathname }, answer)) as unknown as typeof get;
  const read = async (path: string) => {
    const file = await openAddress(`http://example.com${path}`, new AbortController().signal, request);
    return file && [file.type, Buffer.concat(await file.bytes.toArray())];
  };
  const clip = ['video/webm', film];
  expect([await read('/moved'), await read('/inside'), await read('/gone')]).toEqual([clip, null, null]);
  internet.close();
});
