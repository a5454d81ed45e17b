/*
 * Runs the entrances in a test host together with the real domains for data, feed, live, play and
 * viewers, and looks at both the names an event returns and the messages an overlay gets. Each
 * test has a folder of its own, in which a restarted host finds what the one before it stored. The
 * clock is handed on from host to host, so time never jumps back. Pauses and days pass only when a
 * test moves it.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, test } from 'vitest';
import type { VipEntry } from '@/core/model/data/appData';
import { newVip } from '@/core/model/data/newRecords';
import type { LiveEvent, LiveUser } from '@/core/model/events/events';
import data from '../data/domain';
import feed from '../feed/domain';
import live from '../live/domain';
import play from '../play/domain';
import { startTestHost, type TestHost, type TestPage } from '../testing/testHost';
import viewers from '../viewers/domain';
import entrances from './domain';

const domains = { data, feed, live, play, viewers, entrances };
let host: TestHost;
let page: TestPage;
let folder: string;
/**
 * One object for all tests, changed in place: another `startedAt` means another stream.
 */
const stream = { startedAt: 1, leftStart: 0 };

async function open(): Promise<void> {
  // Called again within a test, this is a restart with the same folder and the same time.
  host = await startTestHost(domains, { folder, clock: host?.clock });
  host.context.services.offer('stream', stream as never);
  page = await host.page({ t: 'hello', role: 'overlay', orientation: 'portrait' });
}

beforeEach(async () => {
  folder = mkdtempSync(join(tmpdir(), 'tavro-entrances-'));
  // Has to come before `open`, as a former test may have left another stream behind.
  Object.assign(stream, { startedAt: 1, leftStart: 0 });
  await open();
});
afterEach(async () => {
  await host.stop();
  rmSync(folder, { recursive: true });
});

/**
 * Unless a test says otherwise, an entrance belongs to noa and answers her joining.
 */
const vip = (id: string, fields: Partial<VipEntry>): VipEntry => ({
  ...newVip(),
  id,
  name: id,
  handle: 'noa',
  message: 'hi {שם}',
  ...fields,
});
/**
 * Replaces the whole list, so entrances saved earlier in a test are gone.
 */
const save = async (...vips: VipEntry[]) =>
  expect(await host.ask('PUT', '/api/vips', vips)).toEqual({ ok: true });

const noa: LiveUser = { id: 'noa', uid: '7', name: 'Noa 🌸' };
const join_ = (user = noa): LiveEvent => ({ type: 'join', user });
const chat = (text: string, user = noa): LiveEvent => ({ type: 'chat', user, text });
const rose: LiveEvent = { type: 'gift', user: noa, gift: 'Rose', coins: 1, count: 1 };

/** The names of the entrances that an event shows. */
const fires = (event: LiveEvent, source: 'live' | 'simulated' = 'live') =>
  host.context.road.handle(event, { source }).vips.join();

test('entrances answer their own viewer, each as it is set up, and come back from the feed', async () => {
  await save(
    vip('phrase', { trigger: 'command', command: '40!', screen: 3, media: '/media/a.mp4', volume: 0.4 }),
    vip('again', { trigger: 'command', command: '!40', name: '', frequency: 'always' }),
    vip('off', { trigger: 'command', command: '40!', enabled: false }),
  );
  // The right phrase from somebody else, a phrase without its mark, and a gift where a command is
  // asked for: none of them fires.
  expect([fires(chat('40!', { id: 'dan', name: 'Dan' })), fires(chat('40')), fires(rose)]).toEqual([
    '',
    '',
    '',
  ]);
  // The mark may stand on either side and more words may follow, so both spellings match. The
  // entrance that is off stays out, and the one without a name goes by its handle.
  const { vips } = host.context.road.handle(chat('!40 hello'), { source: 'live' });
  expect(vips).toEqual(['phrase', '@noa']);
  expect((await page.next('action')).play).toMatchObject({
    screen: 3,
    kind: 'media',
    url: '/media/a.mp4',
    volume: 0.4,
    duration: 0,
    text: 'hi \u2068phrase\u2069',
  });
  // Without a screen of its own the entrance comes as a 'vip' message, and without a name its text
  // takes the viewer's.
  expect((await page.next('vip')).play).toMatchObject({
    media: '',
    volume: 1,
    text: 'hi \u2068Noa 🌸\u2069',
  });

  const dashboard = await host.page();
  const { items } = await dashboard.next('history');
  const before = page.messages.length;
  expect(await host.ask('POST', `/api/replay/${items[0]!.id}`)).toEqual({ ok: true });
  await page.caughtUp();
  // The replay of the one event brings both of its entrances again, in their first order.
  expect(page.messages.slice(before).map(({ t }) => t)).toEqual(['action', 'vip']);
});

test('once a stream, once a day and every 20 seconds hold over a restart, for tests as well, which use nothing up', async () => {
  await save(
    vip('stream', { frequency: 'stream' }),
    vip('day', { frequency: 'day' }),
    vip('always', { frequency: 'always' }),
  );
  const all = 'stream,day,always';
  // The second simulated join is held back by the first, yet the live one still shows everything:
  // tests and live events are limited apart.
  expect([fires(join_(), 'simulated'), fires(join_(), 'simulated'), fires(join_())]).toEqual([all, '', all]);
  host.clock.pass(19_000);
  // 19 of the 20 seconds have passed, so even 'always' is held back, live and simulated.
  expect([fires(join_()), fires(join_(), 'simulated')]).toEqual(['', '']);
  host.clock.pass(1000);
  expect(fires(join_())).toBe('always');

  await host.stop();
  await open();
  // Nothing fires although the host is new: the used limits were stored, and no time has passed
  // since 'always' was last shown.
  expect(fires(join_())).toBe('');
  Object.assign(stream, { startedAt: 2 });
  expect(fires(join_())).toBe('stream');
  host.clock.pass(24 * 3_600_000);
  // A day frees 'day' and 'always', but the stream is still the one that began at 2.
  expect(fires(join_())).toBe('day,always');
});

test('a first activity is greeted when it begins, once, and not when somebody has long been active', async () => {
  const [first, gifts] = [
    vip('first', { trigger: 'first_activity', frequency: 'always' }),
    vip('gift', { trigger: 'gift', frequency: 'always' }),
  ];
  const dan = { id: 'dan', name: 'Dan' };
  await save(first, gifts, vip('dan', { trigger: 'first_activity', handle: 'dan' }));
  // Joining alone is no activity, so it neither fires the entrance nor spends the first one.
  expect(fires(join_())).toBe('');
  expect(fires(chat('test'), 'simulated')).toBe('first');
  const combo = (count: number, ended = false) =>
    host.context.road.handle({ ...rose, count } as LiveEvent, { source: 'live', streak: { ended } }).vips;
  // The simulated chat before didn't count as her first activity either.
  expect(combo(1)).toEqual(['first', 'gift']);
  for (const count of [20, 40, 60]) {
    host.clock.pass(4000);
    combo(count);
  }
  host.clock.pass(20_000);
  // 32 seconds after the first gift the pause is over and 'gift' fires again; 'first' doesn't, as
  // she has been active.
  expect(combo(1, true)).toEqual(['gift']);

  expect([fires(chat('hi', dan)), fires(chat('hi', dan))]).toEqual(['dan', '']);
  await save(first, vip('later', { trigger: 'first_activity', handle: 'dan' }));
  // 'later' is a new entrance, but dan has already written, so his first activity is past.
  expect([fires(chat('hi', dan)), fires(chat('hi'))]).toEqual(['', '']);
});

test('a viewer is greeted under a new name as well', async () => {
  await save(
    vip('imported', { handle: 'old', uid: '7', frequency: 'always' }),
    vip('typed', { frequency: 'always' }),
  );
  // The first is found by the account's number although its handle is another; the second, typed
  // without a number, by the name.
  expect(fires(join_())).toBe('imported,typed');
  host.clock.pass(20_000);
  // The number is still 7, and 'typed' follows because the viewers domain knows her former name.
  expect(fires(join_({ ...noa, id: 'noa.new' }))).toBe('imported,typed');
  // Nor does the entrance stay with the name, for whoever takes it next.
  for (const id of ['noa.new', 'noa', 'old'])
    expect(fires(join_({ id, uid: '8', name: 'Another' }))).toBe('');
});

test('what is gone from the library leaves the text, and the streamer is told once what is not seen', async () => {
  // The library now denies having any file, so each `media` below counts as gone.
  host.context.services.offer('media', { has: () => false } as never);
  const gone = { media: '/media/gone.mp4', frequency: 'always' } as const;
  await save(
    vip('text', gone),
    vip('nothing', { ...gone, message: '' }),
    vip('screen', { ...gone, screen: 8 }),
  );
  const dashboard = await host.page();
  for (let times = 0; times < 3; times++) {
    // The names are noted before it is known what can be shown, so all three are listed in each
    // round.
    expect(fires(join_())).toBe('text,nothing,screen');
    host.clock.pass(20_000);
  }
  expect((await page.next('vip')).play).toMatchObject({ media: '', text: 'hi \u2068text\u2069' });
  expect((await page.next('action')).play).toMatchObject({ kind: 'alert', url: '', duration: 6 });
  await dashboard.caughtUp();
  const notices = dashboard.messages.filter(({ t }) => t === 'notice');
  // Three rounds bring two notices in all: a reason that was told once isn't repeated every round.
  expect(notices).toHaveLength(2);
});

test('a test shows the stored entrance, also when it is off, and says whether viewers see it', async () => {
  await save(vip('off', { enabled: false, name: '' }), vip('screen', { screen: 8 }));
  // Makes noa known to the viewers domain, from which the test below takes her name.
  host.context.road.handle(chat('hi'), { source: 'live' });
  const tries = (id: string) => host.ask('POST', `/api/vips/${id}/test`);
  const refused = { ok: false, message: expect.stringMatching(/[א-ת]/) };
  const unseen = { ...refused, seen: false };
  expect(await tries('off')).toEqual({ ok: true, seen: true });
  expect((await page.next('vip')).play.text).toBe('hi \u2068Noa 🌸\u2069');
  // An open overlay that doesn't show screen 8 makes the test fail, with the same kind of answer
  // as an unknown id.
  expect([await tries('screen'), await tries('unknown')]).toEqual([unseen, unseen]);
  await page.close();
  const onlyInPreviews = { ...unseen, ok: true };
  // With no overlay open at all both count as sent, though still unseen and with a reason.
  expect([await tries('off'), await tries('screen')]).toEqual([onlyInPreviews, onlyInPreviews]);
  // The player refuses in the same situation, because a button is pressed for the viewers and not
  // for the previews.
  expect(await host.context.player.play({ what: 'entrance', id: 'off' })).toEqual(refused);
  await host.page({ t: 'hello', role: 'overlay', orientation: 'portrait', link: 'vip' });
  expect(await tries('off')).toEqual({ ok: true, seen: true });
  expect(await host.context.player.play({ what: 'entrance', id: 'off' })).toEqual({ ok: true });
});
