/*
 * Runs the media domain in a test host and checks it from outside: over HTTP, through the `media`
 * service, and by looking into the folder on disk. Each test gets a fresh host, and some replace
 * it with one on a folder of their own to try restarts and moves between computers. The size limit
 * is lowered for the whole file, so that uploads which are too large stay small enough to send.
 */
import { existsSync, mkdirSync, mkdtempSync, readdirSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { request } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { Readable } from 'node:stream';
import { afterEach, beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import { giftChallengeDefaults } from '@/core/model/challenges/giftChallenges';
import { defaultActionOf, newAutomation, newVip } from '@/core/model/data/newRecords';
import type { MediaFile } from '@/core/model/media/media';
import { newWidget } from '@/core/model/widgets/newWidget';
import { startTestHost, type TestHost } from '../testing/testHost';
import media from './domain';

/**
 * The same number stands again in the mock below: vitest lifts `vi.mock` above the constants, so
 * its factory shouldn't lean on this one.
 */
const limit = 200_000;
// Only the limit is replaced; the real rules for cleaning names and folders stay in force.
vi.mock('@/core/media/rules', async original => ({
  ...(await original<object>()),
  largestMediaFile: 200_000,
}));

/**
 * Tests that restart assign the new host here, so that `afterEach` stops the one that is running
 * last.
 */
let host: TestHost;
beforeEach(async () => {
  host = await startTestHost({ media });
});
afterEach(() => host.stop());

/**
 * Latin1 makes each character one byte, so `\x89` stays a single byte. The rest is filled with 7
 * up to `size`, which must not be smaller than the beginning.
 */
const starting = (begin: string, size = 64) =>
  Buffer.concat([Buffer.from(begin, 'latin1'), Buffer.alloc(size - begin.length, 7)]);
const png = starting('\x89PNG');
/**
 * Two zero bytes stand before the sound mark, which the check of the content has to put up with.
 */
const mp3 = starting('\0\0\xff\xfb');

/**
 * Name and folder travel percent-encoded, since a header can't carry Hebrew letters as they are.
 */
async function upload(name: string, bytes: Buffer, folder = '') {
  const response = await fetch(`http://localhost:${host.port}/api/media`, {
    method: 'POST',
    headers: { 'x-filename': encodeURIComponent(name), 'x-folder': encodeURIComponent(folder) },
    body: new Uint8Array(bytes),
  });
  const answer = (await response.json()) as { ok: boolean; url: string; name: string; message: string };
  return { status: response.status, ...answer };
}
const list = async () => (await host.ask<{ files: MediaFile[] }>('GET', '/api/media')).files;
const onDisk = () => readdirSync(join(host.folder, 'media'));
const serve = (url: string, headers = {}) => fetch(`http://localhost:${host.port}${url}`, { headers });

it('keeps a file under a name of its own, serves it in parts, renames, moves and deletes it', async () => {
  // The path before the name, and the blanks and the slash around the folder, are expected to be
  // gone from what is stored.
  const { url, name } = await upload('C:\\clips\\ריקוד 1.mp3', mp3, ' צלילים/ ');
  expect(name).toBe('ריקוד 1.mp3');
  expect(url).toMatch(/^\/media\/[a-z\d]{12}\.mp3$/);
  const file = url.slice('/media/'.length);
  expect(await list()).toEqual([
    { file, name, folder: 'צלילים', kind: 'audio', url, size: 64, modified: host.clock.now(), usedBy: [] },
  ]);

  // A range includes its last byte, so 2-3 means two bytes; `subarray` leaves its end out, hence 2
  // and 4 below.
  const part = await serve(url, { range: 'bytes=2-3' });
  expect([part.status, part.headers.get('content-type'), part.headers.get('x-content-type-options')]).toEqual(
    [206, 'audio/mpeg', 'nosniff'],
  );
  expect(Buffer.from(await part.arrayBuffer())).toEqual(mp3.subarray(2, 4));

  // The joined emoji is one visible character made of several code units. After 119 letters it is
  // the 120th and must be kept whole, while the `x` behind it is cut off.
  await host.ask('PATCH', `/api/media/${file}`, { name: `${'א'.repeat(119)}👩‍👩‍👧x` });
  // A change of the folder alone must leave the name from the step before as it was.
  await host.ask('PATCH', `/api/media/${file}`, { folder: '' });
  expect(await list()).toMatchObject([{ name: `${'א'.repeat(119)}👩‍👩‍👧`, folder: '' }]);
  // Cleaning leaves nothing of this name, so the shape of the body refuses it.
  expect(await host.ask('PATCH', `/api/media/${file}`, { name: ' ' })).toMatchObject({ ok: false });

  const { has } = host.context.services.find('media')!;
  // A query behind the address doesn't matter, but a path that leads out of the folder is no file
  // of the library, even though it may exist.
  expect([has(url), has(`${url}?v=2`), has('/media/../tavro.db')]).toEqual([true, true, false]);
  expect(await host.ask('DELETE', `/api/media/${file}`)).toEqual({ ok: true });
  expect(has(url)).toBe(false);
  expect([await list(), onDisk(), (await serve(url)).status]).toEqual([[], [], 404]);
});

/**
 * Builds a box as films have them: four bytes of length, four of type, then the content. Only the
 * lowest byte of the length is filled in, so a box may have at most 255 bytes. A track here takes
 * 8 + 16 = 24, and three of them in `moov` make 80.
 */
const box = (type: string, content: string) =>
  `\0\0\0${String.fromCharCode(8 + content.length)}${type}${content}`;
it.each([
  ['hvc1', 'foreign film'],
  ['apcn', 'foreign film'],
  ['avc1 ac-3 mp4a', 'foreign film'],
  ['avc1 mp4a ac-3', undefined],
])('a film in %s, which a browser may play and OBS may not, is answered with %s', async (codecs, message) => {
  // Twelve characters lie between `stsd` and the codec, just as many as the patterns for foreign
  // films skip.
  const tracks = codecs.split(' ').map(codec => box('stsd', `${'.'.repeat(12)}${codec}`));
  const index = box('moov', tracks.join(''));
  // The `hvc1` inside `mdat` is a trap: it belongs to the content, not to the index. The last case
  // above would fail if the whole film were searched.
  const film = box('ftyp', 'qt  ') + box('mdat', 'hvc1') + index;
  const answer = await upload('a.mov', Buffer.from(film, 'latin1'));
  expect([answer.ok, answer.message]).toEqual([true, message]);
});

it.each([
  ['a.png', 'png', '\x89PNG'],
  ['really a jpeg.png', 'jpg', '\xff\xd8\xff'],
  ['a.mp4', 'mp4', '\0\0\0\x20ftypisom'],
  ['a.mov', 'mov', '\0\0\0\x14ftypqt  '],
  ['old.mov', 'mov', '\0\0\0\x08wide'],
  ['a.webm', 'webm', '\x1aE\xdf\xa3'],
  ['a.wav', 'wav', 'RIFF....WAVE'],
  ['a.ogg', 'ogg', 'OggS'],
  ['a.m4a', 'm4a', '\0\0\0\x20ftypM4A '],
  ['tagged.mp3', 'mp3', 'ID3'],
  ['page.html', null, '\x89PNG'],
  ['page.png', null, '<html><script>'],
  ['sound.png', null, 'ID3'],
  ['photo.mp4', null, '\0\0\0\x20ftypheic'],
  ['empty.mp3', null, ''],
])('%s becomes %s by its content', async (name, ending, begin) => {
  // An empty file needs its own buffer, because `starting('')` would still give 64 bytes.
  const { ok, url, message } = await upload(name, begin ? starting(begin) : Buffer.alloc(0));
  if (ending) expect(url).toMatch(new RegExp(`\\.${ending}$`));
  else
    expect({ ok, message, left: onDisk() }).toEqual({
      ok: false,
      message: 'unsupported file type',
      left: [],
    });
});

it('takes a file of the largest size, and tells a browser that sends more once all of it has come', async () => {
  expect(await upload('a.png', starting('\x89PNG', limit))).toMatchObject({ ok: true });
  // Eight million bytes, 40 times the limit. The answer can be read only because the host goes on
  // taking in what it no longer keeps.
  const answer = await upload('b.png', starting('\x89PNG', 40 * limit));
  expect(answer).toMatchObject({ status: 413, ok: false, message: expect.any(String) });
  // The first upload is still there, and nothing of the second.
  expect(onDisk()).toHaveLength(1);
});

it('leaves nothing of an upload that breaks off', async () => {
  // Promises 1000 bytes, of which only the 64 of the picture are ever sent.
  const headers = { 'x-filename': 'a.png', 'content-length': 1000 };
  const sending = request({ port: host.port, path: '/api/media', method: 'POST', headers });
  // Breaking off raises an error on the request, which would fail the test run if nobody listened.
  sending.on('error', () => {});
  sending.write(png);
  // Waits for the unfinished file, so that the connection is cut in the middle of receiving and
  // not before it.
  await vi.waitFor(() => expect(onDisk()).toHaveLength(1));
  sending.destroy();
  await vi.waitFor(() => expect(onDisk()).toEqual([]));
  // A sender who goes away is nothing unusual and must not be reported as a fault.
  expect(host.complaints).toEqual([]);
});

it('keeps nothing of what it has no room for', async () => {
  // 800,000 bytes are promised and about 400,000 sent: enough to pass the limit of 200,000 while
  // the host still waits for more.
  const headers = { 'x-filename': 'a.png', 'content-length': 4 * limit };
  const sending = request({ port: host.port, path: '/api/media', method: 'POST', headers });
  sending.on('error', () => {});
  // Sizes instead of names, since the unfinished file should first be emptied and disappear only
  // later.
  const onDiskNow = () => onDisk().map(file => statSync(join(host.folder, 'media', file)).size);
  sending.write(png);
  await vi.waitFor(() => expect(onDiskNow()).toEqual([png.length]));
  sending.write(Buffer.alloc(2 * limit));
  // At once, while the rest is still on its way.
  await vi.waitFor(() => expect(onDiskNow()).toEqual([0]));
  sending.destroy();
  await vi.waitFor(() => expect(onDisk()).toEqual([]));

  // The next write to the database fails, after the file has come in whole. Without its record the
  // file must not stay behind either.
  vi.spyOn(host.context.store.sql, 'run').mockImplementationOnce(() => {
    throw new Error('the disk is full');
  });
  expect(await upload('a.png', png)).toMatchObject({ status: 500, ok: false });
  expect(onDisk()).toEqual([]);
});

it('names every place that uses a file', async () => {
  const { url } = await upload('a.mp3', mp3);
  const { data } = host.context;
  const [profile] = data.current.profiles;
  // The address stands in the middle of a longer text here, so comparing whole values wouldn't
  // find it.
  const widget = { ...newWidget('alerts'), settings: { list: `Rose=${url}` } };
  // This action is put into the automation twice below, yet `Bell` is expected once.
  const action = { ...defaultActionOf('sound'), url };
  const rule = {
    id: 'd',
    name: 'Ten',
    enabled: true,
    match: 'min',
    amount: 10,
    currency: '',
    media: '',
  } as const;
  const button = { id: 'b', kind: 'sound', label: 'Horn', icon: '', color: '#e11d48', image: '' } as const;
  const details = { volume: 1, screen: 1 };
  // Puts the address into a different field of each kind of record. The empty place among the
  // deck's buttons checks that a `null` does no harm.
  const saved = data.updateAll({
    vips: [{ ...newVip(), handle: 'noa', name: 'Noa', trigger: 'join', media: url }],
    automations: [{ ...newAutomation(), name: 'Bell', actions: [action, action] }],
    profiles: [{ ...profile!, name: 'Main', widgets: [{ ...widget, name: 'Card' }] }],
    links: [{ ...widget, id: 'link-alerts', name: 'Link' }],
    donations: {
      ...data.current.donations,
      rules: [{ ...rule, ...details, text: '', sound: url, duration: 0 }],
    },
    deck: {
      ...data.current.deck,
      pages: [{ id: 'p', name: 'Page', buttons: [null, { ...button, ...details, target: url, seconds: 0 }] }],
    },
    giftChallenges: {
      resetOnNewStream: true,
      items: [{ ...giftChallengeDefaults, id: 'c', name: 'Race', image: url }],
    },
    wheel: { ...data.current.wheel, segments: [url, 'x'] },
  });
  // Were the data refused, the uses below would be missing for the wrong reason.
  expect(saved).toEqual({ ok: true });
  const file = url.slice('/media/'.length);
  // A shop item holds the bare file name, without `/media/` before it.
  const item = { id: 'i-1', file, name: 'Sale', category: '', priceAgorot: 0, description: '' };
  expect(await host.ask('PUT', '/api/shop', [item])).toEqual({ ok: true });
  expect(await host.ask('GET', '/api/shop')).toEqual({ items: [item] });

  const uses = (await list())[0]!.usedBy;
  // The order is that in which `usesOfMedia` looks through the data. The wheel has no words of its
  // own there and falls under the general settings, the last entry.
  const names = ['Noa', 'Bell', 'Card.*Main', 'Link', 'Ten', 'Horn', 'Race', 'Sale', 'הגדרות'];
  expect(uses).toEqual(names.map(name => expect.stringMatching(name)));
});

it('finds its files again when the database has forgotten them, and hides those that are gone', async () => {
  // A folder that outlives a single host, so that the next start finds what the one before left.
  const folder = mkdtempSync(join(tmpdir(), 'tavro-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  const start = async () => {
    await host.stop();
    host = await startTestHost({ media }, { folder });
  };
  await start();
  const gone = await upload('gone.png', png);
  await upload('kept.png', png);
  // The address begins with `/media/`, so joined to the host's folder it is also the path on disk.
  rmSync(join(folder, gone.url));
  // Has the form of a stored name, so it is taken back into the library under that name;
  // `notes.txt` hasn't and stays out of the list.
  const forgotten = '0123456789ab.png';
  for (const file of [forgotten, 'aaaaaaaaaaaa.part', 'notes.txt'])
    writeFileSync(join(folder, 'media', file), png);
  // Can't be removed like a file, as on Windows what another program holds.
  mkdirSync(join(folder, 'media', 'bbbbbbbbbbbb.part'));

  await start();
  expect((await list()).map(({ name }) => name).sort()).toEqual([forgotten, 'kept.png']);
  // The leftover may go only after the start has finished, so its removal is waited for.
  await vi.waitFor(() => expect(onDisk()).not.toContain('aaaaaaaaaaaa.part'));
});

it('names files that were copied from another computer as its backup does, whichever comes first', async () => {
  // The three uploads run one after another, each awaited before the next begins.
  const [before, after, deleted] = [
    await upload('Bell.mp3', mp3, 'Sounds'),
    await upload('Cat.png', png),
    await upload('Dog.png', png),
  ];
  await host.ask('DELETE', `/api${deleted.url}`);
  const backup = await host.ask('GET', '/api/backup');
  await host.stop();

  const folder = mkdtempSync(join(tmpdir(), 'tavro-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  const copy = ({ url }: { url: string }, bytes: Buffer) => writeFileSync(join(folder, url), bytes);
  mkdirSync(join(folder, 'media'));
  // One file is copied before the backup is restored and the other after it: both orders must lead
  // to the same names.
  copy(before, mp3);
  host = await startTestHost({ media }, { folder });
  const own = await upload('Own.png', png);
  expect(await host.ask('POST', '/api/backup/restore', backup)).toEqual({ ok: true });
  // Until its file has been copied, a name known from the backup is reported as missing, by its
  // address.
  expect(await host.ask('GET', '/api/media')).toMatchObject({ missing: { [after.url]: 'Cat.png' } });
  copy(after, png);
  const names = async () => (await list()).map(({ name, folder }) => `${folder}/${name}`).sort();
  expect(await names()).toEqual(['/Cat.png', '/Own.png', 'Sounds/Bell.mp3']);
  expect((await serve(after.url)).status).toBe(200);

  // Restoring the same backup again must not undo names that were changed here since: `Gong.mp3`
  // doesn't turn back into `Bell.mp3`.
  await host.ask('PATCH', `/api${own.url}`, { name: 'Mine.png' });
  await host.ask('PATCH', `/api${before.url}`, { name: 'Gong.mp3' });
  await host.ask('POST', '/api/backup/restore', backup);
  expect(await names()).toEqual(['/Cat.png', '/Mine.png', 'Sounds/Gong.mp3']);
});

// The first two hide a way out of the folder behind encoded characters; the third is well formed
// but belongs to no file.
it.each(['..%2Ftavro.db', '%2e%2e%2ftavro.db', 'aaaaaaaaaaaa.png'])('touches nothing at %s', async file => {
  for (const method of ['PATCH', 'DELETE'])
    expect(await host.ask(method, `/api/media/${file}`, { name: 'x' })).toMatchObject({ ok: false });
  expect((await serve(`/media/${file}`)).status).toBe(404);
  expect(existsSync(join(host.folder, 'tavro.db'))).toBe(true);
});

it('stops listening to a server that sends without end', async () => {
  // Counts what the generator has handed out, to show that reading really stops.
  let sent = 0;
  const endless = Readable.from(
    (async function* () {
      for (;;) {
        sent += 50_000;
        yield Buffer.alloc(50_000);
      }
    })(),
  );
  const { add } = host.context.services.find('media')!;
  expect(await add(endless, { name: 'a.mp4', folder: '' })).toBe('too large');
  // The fifth piece of 50,000 bytes passes the limit of 200,000. Streams read a little ahead, so
  // the bound is loose: anything below two million will do.
  expect([endless.destroyed, sent < 10 * limit, onDisk()]).toEqual([true, true, []]);
});
