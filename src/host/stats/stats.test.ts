/*
 * Runs the statistics of a stream in a test host: events go in by `road.handle`, requests by
 * `host.ask`, and results are read from the live record, the tracker, the sessions or a page's
 * messages. Time is moved by hand with `pass`, so samples, pauses and ends of periods come at
 * known moments. A restart is played by stopping one host and opening another on the same folder,
 * which is why such tests keep to a folder of their own.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, expect, test, vi } from 'vitest';
import type { LiveEvent, LiveUser } from '@/core/model/events/events';
import type { ConnState } from '@/core/model/live/live';
import type { StreamSession } from '@/core/model/viewers/viewers';
import { newWidget } from '@/core/model/widgets/newWidget';
import type { EventOrigin } from '../contract';
import sessions from '../sessions/domain';
import { handClock } from '../testing/handClock';
import { startTestHost, type TestHost } from '../testing/testHost';
import stats from './domain';

/**
 * Without a `uid` a viewer is known by name alone. Rows are found by the lower-cased id, such as
 * `viewerGifts.noa` for Noa; tests about accounts build their users themselves.
 */
const user = (name: string): LiveUser => ({ id: name.toLowerCase(), name });
const live: EventOrigin = { source: 'live' };
/**
 * `coins` is the price of one piece, so three pieces at 5 bring 15. Names go in as they stand,
 * because the host itself has to bring their spellings together.
 */
const gift = (from: string, name: string, coins: number, count = 1): LiveEvent => ({
  type: 'gift',
  user: user(from),
  gift: name,
  coins,
  count,
});
const likes = (from: string, count: number): LiveEvent => ({ type: 'like', user: user(from), count });
const plain = (type: 'follow' | 'share' | 'subscribe' | 'join', from: string): LiveEvent => ({
  type,
  user: user(from),
});
const second = 1000;
const minute = 60 * second;
const hour = 60 * minute;

const folder = mkdtempSync(join(tmpdir(), 'tavro-stats-'));
afterAll(() => rmSync(folder, { recursive: true, force: true }));

const open = (options?: Parameters<typeof startTestHost>[1]) => startTestHost({ sessions, stats }, options);
const record = (host: TestHost) => host.context.live.read('stats');
const tracker = (host: TestHost) => host.context.live.read('games').stats!;

test('counts and ranks a stream, whatever viewers and gifts are called, and goes on after a restart', async () => {
  const clock = handClock();
  let host = await open({ folder, clock });
  const { road } = host.context;
  for (const event of [
    gift('__proto__', 'constructor', 5, 3),
    gift('Noa', ' Rose ', 1, 2),
    gift('Noa', 'Lion', 500),
    likes('constructor', 40),
    likes('Dan', 60),
    likes('constructor', 30),
    likes('Zoe', 60),
    likes('Adam', 60),
    plain('follow', 'Dan'),
    plain('share', 'Dan'),
    plain('subscribe', 'Noa'),
    plain('join', 'Omer'),
    { type: 'chat', user: { ...user('Dan'), moderator: true, teamLevel: 3 }, text: 'hello' },
    { type: 'viewers', count: 120 },
    { type: 'viewers', count: 90 },
  ] satisfies LiveEvent[])
    road.handle(event, live);

  const before = record(host);
  // Noa has 2 × 1 + 500 = 502 coins and `__proto__` 3 × 5 = 15, together 517 from 6 pieces. Dan,
  // Zoe and Adam have 60 likes each and stand in the order in which they reached them.
  expect(before).toMatchObject({
    startedAt: clock.now(),
    likes: 250,
    coins: 517,
    gifts: 6,
    follows: 1,
    shares: 1,
    messages: 1,
    viewers: 90,
    peakViewers: 120,
    topGifters: [
      { user: { name: 'Noa' }, coins: 502 },
      { user: { name: '__proto__' }, coins: 15 },
    ],
    topLikers: [
      { user: { name: 'constructor' }, value: 70 },
      { user: { name: 'Dan' }, value: 60 },
      { user: { name: 'Zoe' }, value: 60 },
      { user: { name: 'Adam' }, value: 60 },
    ],
    chat: [{ user: { name: 'Dan', moderator: true, teamLevel: 3 }, text: 'hello' }],
    last: {
      follow: { name: 'Dan' },
      join: { name: 'Omer' },
      gift: { user: { name: 'Noa' }, text: 'Lion ×1', coins: 500, count: 1 },
    },
    topGiftStream: { gift: 'Lion', coins: 500 },
    topGifterGifts: [{ gift: 'Lion' }, { gift: ' Rose ' }],
    viewerGifts: { noa: [{ gift: 'Lion' }, { gift: ' Rose ' }] },
    topStreak: { user: { name: '__proto__' }, count: 3, coins: 15 },
  });
  // Compared as text, because this also shows the order of the keys, and that `constructor` is a
  // key of its own. ' Rose ' is counted under the trimmed, lower-cased `rose`.
  expect(JSON.stringify(before.giftCounts)).toBe('{"constructor":3,"rose":2,"lion":1}');
  expect(before.jar.items.map(({ id, coins }) => [id, coins])).toEqual([
    [1, 5],
    [2, 5],
    [3, 5],
    [4, 1],
    [5, 1],
    [6, 500],
  ]);

  await host.stop();
  // The clock starts a minute later, as if the program had been closed that long. The records must
  // be equal down to the order of the three with 60 likes, which the stored `turn` of their scores
  // decides.
  host = await open({ folder, clock: handClock(clock.now() + minute) });
  expect(record(host)).toEqual(before);
  host.context.road.handle(likes('Dan', 15), live);
  expect(record(host).topLikers[0]).toMatchObject({ user: { name: 'Dan' }, value: 75 });
  await host.stop();
});

test('of many who gave alike, those who gave first are remembered, also after a restart', async () => {
  const own = join(folder, 'equals');
  const givers = async () => {
    const { sessions } = await host.ask<{ sessions: StreamSession[] }>('GET', '/api/sessions');
    return [
      sessions[0]!.topGifters.map(({ user }) => user.name),
      tracker(host).engagers.map(({ user }) => user.name),
    ];
  };
  let host = await open({ folder: own });
  // Viewer 14 begins and Viewer 1 comes last, so names sorted upwards could not give the expected
  // order. 14 givers are more than the ten that a session remembers, which leaves out Viewers 4 to
  // 1.
  for (let place = 14; place > 0; place--) {
    host.context.road.handle(likes(`Viewer ${place}`, 5), live);
    host.context.road.handle(gift(`Viewer ${place}`, 'Rose', 500), live);
  }
  // It changes nothing in their places.
  host.context.road.handle(gift('Viewer 14', 'Rose', 0), live);
  host.clock.pass(second);
  const before = await givers();
  // Had the gift of 0 coins been stamped as a change, Viewer 14 would now stand behind the others
  // with 500. A ranking's `add` returns before it raises `turn` for such an amount.
  expect(before[0]).toEqual([14, 13, 12, 11, 10, 9, 8, 7, 6, 5].map(place => `Viewer ${place}`));
  await host.stop();
  host = await open({ folder: own });
  expect(await givers()).toEqual(before);
  await host.stop();
});

test('a repeated gift counts at once, and becomes the latest and the greatest when it has ended', async () => {
  const host = await open();
  const { road, clock } = host.context;
  // `count` is the total of the combo so far, not what came since the last message: after 1, 4 and
  // 12 the stream has 12 coins and not 17.
  const roses = (total: number) =>
    road.handle(gift('Noa', 'Rose', 1, total), { ...live, streak: { ended: false } });
  roses(1);
  expect(tracker(host).topStreak.combos).toEqual([]);
  roses(4);
  roses(12);
  expect(record(host)).toMatchObject({ coins: 12, gifts: 12, topStreak: { count: 12 }, topGiftStream: null });
  expect(record(host).last.gift).toBe(null);
  expect(tracker(host).topStreak.combos).toMatchObject([
    { count: 12, unitCoins: 1, done: false, startedAt: clock.now() },
  ]);

  // No message says that the combo has ended. Five seconds without another rose are enough to take
  // it as over, and only then do its 12 coins become the latest and the greatest gift.
  host.clock.pass(5 * second);
  expect(record(host)).toMatchObject({
    coins: 12,
    last: { gift: { text: 'Rose ×12', coins: 12, count: 12 } },
    topGiftStream: { coins: 12 },
  });
  road.handle(gift('Dan', 'Rose', 1, 3), { ...live, streak: { ended: false } });
  expect(tracker(host).topStreak.combos).toMatchObject([
    { count: 12, done: true },
    { count: 3, done: false },
  ]);
  // By now both combos have left the list, Dan's without a closing message too. The best streak
  // outlives them until it is cleared, in the tracker and the record alike.
  host.clock.pass(10 * second);
  expect(tracker(host).topStreak).toMatchObject({ combos: [], best: { count: 12 } });
  await host.ask('POST', '/api/games/stats-tracker/clear-streaks');
  expect(tracker(host).topStreak.best).toBe(null);
  expect(record(host).topStreak).toBe(null);
  await host.stop();
});

test('every new follower reaches the pages in a record of their own', async () => {
  const host = await open();
  const page = await host.page({ t: 'hello', role: 'overlay', orientation: 'portrait' });
  const followers = ['Noa', 'Dan', 'Omer'];
  // The three follows come in within the same turn of the event loop, each in its own microtask.
  // If the host gathered changes until that turn was over, pages would see Omer alone.
  await Promise.all(
    followers.map(async name => {
      await null;
      host.context.road.handle(plain('follow', name), live);
    }),
  );
  await host.ask('POST', '/api/highlights/last/reset');
  await page.caughtUp();
  expect((await page.next('stats')).stats.last.follow).toBe(null);
  const seen = page.messages.flatMap(message =>
    message.t === 'stats' ? message.stats.last.follow?.name : [],
  );
  expect(seen.filter(Boolean)).toEqual(followers);
  await host.stop();
});

test('what somebody has given in the stream stays with the account, whoever has its name', async () => {
  const place = mkdtempSync(join(tmpdir(), 'tavro-stats-'));
  let host = await open({ folder: place });
  const give = (uid: string, id: string, coins: number) =>
    host.context.road.handle(
      { type: 'gift', user: { id, uid, name: `No. ${uid}` }, gift: 'Rose', coins, count: 1 },
      live,
    );
  const gifters = () => record(host).topGifters.map(({ user, coins }) => [user.id, user.uid, coins]);
  const placeOf = (uid: string, id: string) =>
    host.context.services.find('stream')!.gifterPlace({ id, uid, name: '' });
  give('901', 'king', 1000);
  // Account 902 comes with the name that 901 had. A name leads to one account at a time, so 901
  // goes by its number until an event tells its new name, and keeps its 1000 coins.
  give('902', 'king', 5);
  expect(gifters()).toEqual([
    ['901', '901', 1000],
    ['king', '902', 5],
  ]);
  await host.stop();
  host = await open({ folder: place });
  give('901', 'old_king', 1);
  // Some messages of the room tell the number alone, and other programs the name alone.
  give('901', '901', 1);
  host.context.road.handle(gift('king', 'Rose', 1), live);
  // The number alone doesn't replace a name that is known, so 901 stays `old_king` with 1000 + 1 +
  // 1. `king` without a number goes to the account that bears the name now, 902, with 5 + 1.
  expect(gifters()).toEqual([
    ['old_king', '901', 1002],
    ['king', '902', 6],
  ]);
  // `find` goes by the account first, so the new name doesn't matter for 901. Account 903 only
  // shares a name with 902, and two different numbers are two people: no row, place 0.
  expect([placeOf('901', 'new_king'), placeOf('902', 'king'), placeOf('903', 'king')]).toEqual([1, 2, 0]);
  await host.stop();
  rmSync(place, { recursive: true });
});

test('a viewer of whom a bad disk has lost something keeps the rest, and no stream from going on', async () => {
  const place = mkdtempSync(join(tmpdir(), 'tavro-stats-'));
  let host = await open({ folder: place });
  for (const name of ['Noa', 'Dan', 'Omer', 'Gal']) host.context.road.handle(gift(name, 'Rose', 5), live);
  host.clock.pass(second);
  // Renames a key in the stored JSON, which leaves a body that still parses but lacks the field.
  // The row is found by the viewer's key, here the lower-cased name.
  const lose = (name: string, field: string) =>
    host.context.store.sql.run(
      `UPDATE stream_guests SET body = replace(body, '"${field}"', '"x"') WHERE viewer = '${name}'`,
    );
  lose('noa', 'counts');
  lose('dan', 'user');
  lose('gal', 'id');
  await host.stop();
  host = await open({ folder: place });
  host.context.road.handle(gift('Noa', 'Rose', 1), live);
  // Noa's lost counts are filled in with zeros while the score lives on, 5 + 1. Dan's row has no
  // user and is dropped. Gal has no id any more but still a name, and stays behind Omer, who gave
  // first.
  expect(record(host).topGifters).toMatchObject([
    { user: { name: 'Noa' }, coins: 6 },
    { user: { name: 'Omer' }, coins: 5 },
    { user: { name: 'Gal' }, coins: 5 },
  ]);
  expect(host.complaints).toEqual([]);
  await host.stop();
  rmSync(place, { recursive: true });
});

test('the ranking of likes fades and starts again on demand, without touching the count', async () => {
  const host = await open();
  const { road, data } = host.context;
  data.update('ranking', { likesDecay: 20 });
  road.handle(likes('Noa', 1000), live);
  // Twenty seconds bring two steps of 20 percent: 1000 × 0.8 × 0.8 = 640. Dan's 641 likes come
  // after them and count in full, so Dan leads by one point.
  host.clock.pass(20 * second);
  road.handle(likes('Dan', 641), live);
  expect(record(host).topLikers).toMatchObject([{ value: 641 }, { value: 640 }]);
  expect(record(host).likes).toBe(1641);

  // Longer than the hidden measure lasts in one go.
  host.clock.pass(2 * hour);
  // A ranking clears itself once its highest value is below half a point. From 641 that takes 33
  // steps of 20 percent, about five and a half minutes. Omer then begins at a scale of 1 and has
  // exactly 3.
  expect(record(host).topLikers).toEqual([]);
  road.handle(likes('Omer', 3), live);
  expect(record(host).topLikers).toMatchObject([{ user: { name: 'Omer' }, value: 3 }]);

  road.handle(gift('Noa', 'Rose', 1, 5), live);
  for (const name of ['likes', 'gifts']) await host.ask('POST', `/api/highlights/${name}/reset`);
  // Resets give up places, not totals: 5 coins and 1641 + 3 likes remain. The next gift shows 2
  // and not 7, because a score of an older generation isn't taken up again.
  expect(record(host)).toMatchObject({ topLikers: [], topGifters: [], coins: 5, likes: 1644 });
  road.handle(gift('Noa', 'Rose', 1, 2), live);
  expect(record(host).topGifters).toMatchObject([{ coins: 2 }]);
  // Plain objects inherit a `constructor`, so a careless lookup would find a function to call. It
  // has to be refused like a name that doesn't exist.
  expect(await host.ask('POST', '/api/highlights/constructor/reset')).toMatchObject({ ok: false });
  await host.stop();
});

test('draws the curve from the first moment, and no flat line behind a stream that has ended', async () => {
  const host = await open();
  const { road, clock } = host.context;
  const startedAt = clock.now();
  for (let passed = 0; passed < 6 * hour; passed += 10 * second) {
    road.handle(likes('Noa', 1), live);
    if (passed === 0) road.handle({ type: 'viewers', count: 800 }, live);
    host.clock.pass(10 * second);
    if (passed === minute) {
      // Each like comes before the clock moves on, so the sample at 30 seconds has those of 0, 10
      // and 20. The first one stands at 0 likes although a like came at that same moment, and has
      // the 800 viewers told just after it.
      expect(record(host).timeline.map(({ t, ...sample }) => [t - startedAt, sample])).toEqual([
        [0, { viewers: 800, likes: 0, coins: 0 }],
        [30_000, { viewers: 800, likes: 3, coins: 0 }],
        [60_000, { viewers: 800, likes: 6, coins: 0 }],
      ]);
    }
  }
  // Six hours with a like every ten seconds give 2160. Thinned out, the curve has 24 samples for
  // the first two hours and 4 × 120 for the rest, 504 together; otherwise there would be 720.
  const { timeline } = record(host);
  expect(timeline[0]).toMatchObject({ t: startedAt, likes: 0 });
  expect(timeline.at(-1)).toMatchObject({ likes: 2160 });
  // Two hours at one sample in five minutes, four hours at two a minute.
  expect(timeline.length).toBeGreaterThan(500);
  expect(timeline.length).toBeLessThan(510);
  host.clock.pass(hour);
  expect(record(host).timeline.length).toBeLessThan(510);
  await host.stop();
});

test('a clock that is set back neither stops the curve nor what counts as taking part, nor swells a minute', async () => {
  const clock = handClock();
  let back = 0;
  // Only `now` is set back, while the other functions of the clock run on. `back` is read at each
  // call, so the loop can change the time in the middle of the stream.
  const host = await open({ clock: { ...clock, now: () => clock.now() - back } });
  const { road } = host.context;
  const takePart = () => {
    road.handle({ type: 'chat', user: user('Noa'), text: 'hi' }, live);
    road.handle(likes('Noa', 10), live);
  };
  for (let passed = 0; passed < 6 * minute; passed += 10 * second) {
    if (passed === 3 * minute) back = hour;
    takePart();
    clock.pass(10 * second);
  }
  // Six minutes at a sample every 30 seconds make 12 steps. They must stay even across the jump,
  // where the bare wall clock would give one step of nearly an hour backwards.
  const { timeline } = record(host);
  const steps = timeline.slice(1).map(({ t }, index) => t - timeline[index]!.t);
  expect(steps).toHaveLength(12);
  expect(new Set(steps)).toEqual(new Set([30 * second]));
  const { stats, engagers } = tracker(host);
  expect(engagers).toMatchObject([{ counts: { chats: 36 } }]);
  // The last round was ten seconds ago, so the latest minute has those of 10, 20, 30, 40 and 50
  // seconds ago: 5 × 10. The one of 60 seconds ago lies just outside. The hour still has 36 × 10,
  // since `advance` moves the spans along when the clock goes back.
  expect([stats.sums.m1.likes, stats.sums.m60.likes]).toEqual([50, 360]);
  await host.stop();
});

test('the stream has all the likes of its room, also those that nobody told us of', async () => {
  const own = join(folder, 'likes');
  let host = await open({ folder: own });
  const stream = () => host.context.services.find('stream')!;
  // `hearLikes` has to come before its event, because it works out what the room had without these
  // likes. `total` includes `count`: with 10 of 5000, 4990 were there before.
  const like = (count: number, total: number) => {
    stream().hearLikes(count, total);
    host.context.road.handle(likes('Dan', count), live);
    return record(host).likes;
  };
  // We come in late: viewers read 5000, and no curve starts at 0.
  stream().enterRoom({ id: 'room1', username: 'noa' });
  expect(like(10, 5000)).toBe(5000);
  expect(record(host)).toMatchObject({ likesBefore: 4990, timeline: [{ likes: 4990 }] });
  host.context.road.handle(likes('test_viewer', 7), { source: 'simulated' });
  // The line was broken, and the program closed.
  await host.stop();
  host = await open({ folder: own });
  stream().enterRoom({ id: 'room1', username: 'noa' });
  // The room rose from 5000 to 5030 and told of 5, so 25 were missed. With the test viewer's 7
  // that makes 5007 + 25 + 5, and `likesBefore` has all but the latest 5.
  expect(like(5, 5030)).toBe(5037);
  expect(record(host).likesBefore).toBe(5032);
  const counted = () => {
    host.clock.pass(second);
    return tracker(host).stats;
  };
  // The last minute has none of before and of the break.
  expect(counted().sums.m1.likes).toBe(10 + 7 + 5);
  // One message overtakes others.
  expect([like(3, 5040), like(4, 5034), like(3, 5037), like(1, 5041)]).toEqual([5047, 5047, 5047, 5048]);
  // The total of 5040 brings 7 likes that no event had told of. The two late messages take 4 and 3
  // of them back, since theirs were among those, and the minute rises by the room's own 11.
  expect(counted().sums.m1.likes).toBe(22 + 5041 - 5030);
  // The room's own sum falls, or isn't told: what we hear still counts.
  const before = record(host).likes;
  // The totals are 0 and 900 in turn. The likes heard one by one are 25 behind the room's 5041, so
  // 25 of these 50 are taken as known and the count rises by the other 25, without ever going
  // back.
  for (let heard = 0; heard < 5; heard++) expect(like(10, heard % 2 && 900)).toBeGreaterThanOrEqual(before);
  expect(record(host).likes).toBeGreaterThan(before + 20);
  // Dan has what came with events: 10 + 5 + 3 + 4 + 3 + 1 + 50. Likes that nobody told of belong
  // to no viewer.
  expect(record(host).topLikers).toMatchObject([{ user: { name: 'Dan' }, value: 76 }]);
  expect(counted().lifetime.likes).toBe(record(host).likes - 7);

  expect(like(1, 6000)).toBe(6007);
  stream().enterRoom({ id: 'room1', username: 'noa' });
  expect(like(4, 10)).toBe(6011);
  await host.ask('POST', '/api/reset-session');
  // The new count starts from the 6004 that the room had before these likes, not from 0. The first
  // 2 are new, and the step from 6006 to 6014 brings 8 more.
  expect([like(2, 6006), like(1, 6014)]).toEqual([2, 10]);

  // Begun anew before the room had told of any.
  stream().enterRoom({ id: 'room2', username: 'noa' });
  await host.ask('POST', '/api/reset-session');
  // What the room had before the reset, 800, belongs to no part of the new count, although it is
  // told only now.
  expect([like(2, 802), like(1, 810)]).toEqual([2, 10]);

  // The first event doesn't say how many there were before us.
  stream().enterRoom({ id: 'room3', username: 'noa' });
  // A total of 0 is less than the 3 likes it comes with and says nothing. The next one reveals
  // 9000 − 3 − 2 = 8995 that were missed: they enter the stream's number, but not the pace of the
  // last minute.
  expect([like(3, 0), like(2, 9000), like(1, 9005)]).toEqual([3, 9000, 9005]);
  expect(counted().sums.m1.likes).toBe(3 + 2 + 5);
  await host.stop();
});

test('a new room begins a new stream, the same one continues; what was stays among the past streams', async () => {
  const host = await open();
  const { road, services, clock } = host.context;
  const stream = services.find('stream')!;
  const past = async () => (await host.ask<{ sessions: StreamSession[] }>('GET', '/api/sessions')).sessions;
  expect(await past()).toEqual([]);

  road.handle(plain('follow', 'test_viewer'), { source: 'simulated' });
  const testsAt = stream.startedAt;
  expect(await past()).toMatchObject([{ id: String(testsAt), username: '', follows: 1 }]);

  host.clock.pass(minute);
  stream.enterRoom({ id: 'room1', username: 'streamer' });
  road.handle(gift('Noa', 'Rose', 1, 7), live);
  const firstAt = stream.startedAt;
  host.clock.pass(minute);
  stream.enterRoom({ id: 'room1', username: 'streamer' });
  expect(stream.startedAt).toBe(firstAt);
  expect(record(host)).toMatchObject({ coins: 7, follows: 0, last: { follow: null, gift: { coins: 7 } } });

  // What is tried out on air shows there, but isn't remembered of the stream.
  road.handle(gift('test_viewer', 'Lion', 29_999), { source: 'simulated' });
  // 7 + 29,999 coins and 7 + 1 pieces are on show, while the session checked below has only the 7.
  // The test's part therefore has to be kept apart from the totals.
  expect(record(host)).toMatchObject({
    coins: 30_006,
    gifts: 8,
    topGifters: [{ coins: 29_999 }, { coins: 7 }],
  });

  // The ranking starts again, but what the stream brought stays.
  await host.ask('POST', '/api/highlights/gifts/reset');
  expect(await host.ask('POST', '/api/reset-session')).toEqual({ ok: true });
  expect(record(host)).toMatchObject({
    startedAt: clock.now(),
    coins: 0,
    topGifters: [],
    jar: { total: 0, items: [] },
  });
  // The ranking of gifts was already empty when this stream ended, yet Noa is remembered with 7:
  // what the streamer resets on air must not reach the session.
  expect(await past()).toMatchObject([
    {
      id: String(firstAt),
      username: 'streamer',
      coins: 7,
      gifts: 7,
      topGifters: [{ user: { name: 'Noa' }, value: 7 }],
    },
    { id: String(testsAt) },
  ]);

  road.handle(likes('Noa', 1), live);
  expect((await past()).length).toBe(3);
  expect(await host.ask('DELETE', `/api/sessions/${stream.startedAt}`)).toMatchObject({ ok: false });
  expect(await host.ask('DELETE', `/api/sessions/${testsAt}`)).toEqual({ ok: true });
  expect(await host.ask('DELETE', `/api/sessions/${testsAt}`)).toMatchObject({ ok: false });
  expect((await past()).map(({ id }) => id)).toEqual([String(stream.startedAt), String(firstAt)]);

  // A test on the next day must not land in the numbers of last night.
  host.clock.pass(12 * hour);
  road.handle(likes('test_viewer', 9), { source: 'simulated' });
  expect(record(host)).toMatchObject({ startedAt: clock.now(), likes: 9 });
  await host.stop();
});

test('what is tried out after a stream makes it no longer, and is no stream of its own', async () => {
  let status: ConnState['status'] = 'connected';
  const host = await startTestHost({
    sessions,
    stats,
    // Plays the connection. The status is read from the variable at each look, so the test can end
    // the stream by setting it to `idle`, without any event.
    conn: ({ live }) => void live.part('conn', () => ({ status, username: 'noa', message: '' })),
  });
  const { services, road, clock } = host.context;
  const tryOut = () => road.handle(gift('test_viewer', 'Rose', 1), { source: 'simulated' });
  services.find('stream')!.enterRoom({ id: '1', username: 'noa' });
  road.handle(gift('Dan', 'Rose', 5), live);
  host.clock.pass(10 * minute);
  tryOut();
  // The stream ends when the line was last up: ten minutes after the last real gift, and 23
  // minutes before the second test, neither of which may move the end.
  const endedAt = clock.now();
  status = 'idle';
  host.clock.pass(23 * minute);
  const { timeline } = structuredClone(record(host));
  tryOut();
  host.clock.pass(minute);
  const past = async () => (await host.ask<{ sessions: StreamSession[] }>('GET', '/api/sessions')).sessions;
  expect(await past()).toMatchObject([{ endedAt, coins: 5 }]);
  // Both tests show in the coins, 5 + 1 + 1, but the curve must not have grown since the line went
  // down.
  expect(record(host)).toMatchObject({ coins: 7, timeline });

  await host.ask('POST', '/api/reset-session');
  tryOut();
  expect(await past()).toMatchObject([{ endedAt }]);
  await host.stop();
});

test('a test shows among the viewers of a live stream for half a minute, then they have their places back', async () => {
  const place = join(folder, 'tests');
  let host = await open({ folder: place });
  const enter = () => host.context.services.find('stream')!.enterRoom({ id: 'room1', username: 'streamer' });
  const handle = (event: LiveEvent, source: EventOrigin['source'] = 'live') =>
    host.context.road.handle(event, { source });
  const tryOut = () => {
    handle(gift('test_viewer', 'Lion', 29_999, 4), 'simulated');
    for (const type of ['follow', 'share'] as const) handle(plain(type, 'test_viewer'), 'simulated');
    handle(likes('test_viewer', 900), 'simulated');
    handle({ type: 'chat', user: user('test_viewer'), text: 'hi' }, 'simulated');
  };
  /** All that names a viewer. */
  const named = () => {
    const { topGifters, topLikers, topSharers, topChatters, last, chat, topGiftStream, topStreak } =
      record(host);
    const { engagers, topStreak: streaks } = tracker(host);
    // A deep copy, so that `before` can't change along with the host's own objects and make the
    // later comparison meaningless.
    return structuredClone({
      topGifters,
      topLikers,
      topSharers,
      topChatters,
      last,
      chat,
      topGiftStream,
      topStreak,
      engagers,
      streaks,
    });
  };
  const placeOf = (name: string) => host.context.services.find('stream')!.gifterPlace(user(name));

  enter();
  // More than the list holds: whoever was pushed out of it comes back.
  for (let coins = 11; coins > 0; coins--) handle(gift(`Viewer ${coins}`, 'Rose', coins, 2));
  handle(plain('follow', 'Noa'));
  handle({ type: 'chat', user: user('Noa'), text: 'hello' });
  host.clock.pass(10 * second);
  const before = named();
  // Eleven have given and ten are listed, so Viewer 1 is out of sight. The test will push Viewer 2
  // out as well, who has to be back afterwards.
  expect(before.topGifters).toHaveLength(10);

  tryOut();
  expect(record(host)).toMatchObject({
    topGifters: [{ user: { id: 'test_viewer' } }, ...before.topGifters.slice(0, 9)],
    topGiftStream: { coins: 119_996 },
    last: { follow: { id: 'test_viewer' }, gift: { coins: 119_996 } },
    topStreak: { count: 4 },
  });
  // Both are told place 1: viewers are placed as if the test viewer weren't there.
  expect([placeOf('test_viewer'), placeOf('Viewer 11')]).toEqual([1, 1]);
  host.clock.pass(20 * second);
  // The second test starts the half minute anew. It still shows 40 seconds after the first and 20
  // after the second, and is gone 31 after the second.
  tryOut();
  host.clock.pass(20 * second);
  expect(record(host).topGifters[0]).toMatchObject({ user: { id: 'test_viewer' } });
  host.clock.pass(11 * second);
  expect(named()).toEqual(before);
  // Only names and places go back. The coins stay in the stream's number: 132 from the viewers and
  // two tests of 4 lions each.
  expect(record(host).coins).toBe(132 + 8 * 29_999);

  // Who gives while a test is on show takes the places of the viewers.
  tryOut();
  handle(gift('Dan', 'Rose', 40, 3));
  handle(plain('follow', 'Dan'));
  handle(plain('share', 'test_viewer'), 'simulated');
  // Stopped while the test is still on show, and nothing of it may return with the next start.
  // Dan's 3 × 40 = 120 coins lead although the test gave more, and the share is null because
  // nobody else has shared.
  await host.stop();
  host = await open({ folder: place });
  expect(JSON.stringify(named())).not.toContain('test_viewer');
  expect(record(host)).toMatchObject({
    topGifters: [{ user: { name: 'Dan' }, coins: 120 }, ...before.topGifters.slice(0, 9)],
    topGiftStream: { user: { name: 'Dan' }, coins: 120 },
    last: { follow: { name: 'Dan' }, gift: { user: { name: 'Dan' } }, share: null },
    topStreak: { user: { name: 'Dan' }, count: 3 },
  });
  await host.stop();
});

test('who is really called like the test viewer is somebody else than a test', async () => {
  const host = await open({ folder: join(folder, 'namesake') });
  host.context.services.find('stream')!.enterRoom({ id: 'room1', username: 'streamer' });
  const give = (uid: string, coins: number) =>
    host.context.road.handle(
      {
        ...{ type: 'gift', gift: 'Rose', coins, count: 1 },
        user: { id: 'test_viewer', uid, name: uid || 'Test' },
      },
      { source: uid ? 'live' : 'simulated' },
    );
  const givers = () => record(host).topGifters.map(({ user, coins }) => `${user.id} ${user.name} ${coins}`);
  give('', 5);
  give('77', 10);
  give('', 30);
  // 5 + 30 in one row and 10 in the other. `nameOf` puts the test viewer's name in brackets, so
  // neither takes the other's entry, although both have the same id.
  expect(givers()).toEqual(['test_viewer Test 35', 'test_viewer 77 10']);
  host.clock.pass(31 * second);
  expect(givers()).toEqual(['test_viewer 77 10']);
  await host.stop();
});

test('the next stream begins at once also where the disk is full', async () => {
  const host = await open();
  const { road, services, store } = host.context;
  // SQLite doesn't set this limit below the size that the database already has, so 1 means that it
  // can grow no further, as on a full disk.
  const allow = (pages: number) => store.sql.all(`PRAGMA max_page_count = ${pages}`);
  const stream = services.find('stream')!;
  stream.enterRoom({ id: 'room1', username: 'streamer' });
  host.clock.pass(minute);
  allow(1);
  for (let i = 0; i < 500; i++) road.handle(gift(`Viewer ${i}`, 'Rose', 1), live);
  host.clock.pass(minute);
  stream.enterRoom({ id: 'room2', username: 'streamer' });
  road.handle(gift('Noa', 'Rose', 1, 7), live);
  // 7 and not 507: whatever became of writing the 500 viewers of the room before, they must
  // neither hold up the new stream nor slip into it.
  expect(record(host)).toMatchObject({ gifts: 7, topGifters: [{ coins: 7 }] });
  allow(100_000);
  await host.stop();
});

test('a look into another room leaves the own stream as it was, and nothing of one is in the other', async () => {
  let host = await open({ folder: join(folder, 'rooms') });
  const enter = (id: string, startedAt?: number) => {
    host.context.services.find('stream')!.enterRoom({ id, username: id, startedAt });
    return record(host);
  };
  const { clock } = host;
  const began = clock.now() - hour;
  // The room has been live for an hour when it is joined. The stream takes over that start, but
  // the curve begins only now, as nothing is known of the time before.
  expect(enter('own', began)).toMatchObject({ startedAt: began, timeline: [{ t: clock.now() }] });
  host.context.road.handle({ type: 'viewers', count: 900 }, live);
  host.context.road.handle(gift('Noa', 'Rose', 1, 7), live);

  clock.pass(minute);
  // Both rooms tell the same start. Since `startedAt` names a stream, the second gets the next
  // millisecond; otherwise the two would go by one name among the sessions.
  expect(enter('other', began)).toMatchObject({ startedAt: began + 1, viewers: 0, peakViewers: 0, coins: 0 });
  host.context.road.handle(gift('Dan', 'Rose', 1, 50), live);
  await host.stop();
  host = await open({ folder: join(folder, 'rooms'), clock });

  // Joined without a start this time, so the stream has to be found by its room alone, after
  // another stream and a restart.
  expect(enter('own')).toMatchObject({
    startedAt: began,
    peakViewers: 900,
    coins: 7,
    topGifters: [{ user: { name: 'Noa' }, coins: 7 }],
  });
  host.context.road.handle(gift('Noa', 'Rose', 1, 1), live);
  expect(record(host).topGifters).toMatchObject([{ coins: 8 }]);
  const { sessions: past } = await host.ask<{ sessions: StreamSession[] }>('GET', '/api/sessions');
  expect(past.map(({ username, coins }) => [username, coins])).toEqual([
    ['own', 8],
    ['other', 50],
  ]);
  await host.stop();
});

test('what is over for six hours is shown no more, and goes on only if its room is still live', async () => {
  const own = join(folder, 'nights');
  let host = await open({ folder: own });
  const enter = (id: string) => {
    host.context.services.find('stream')!.enterRoom({ id, username: id });
    return record(host);
  };
  const restart = async (pause: number) => {
    await host.stop();
    host = await open({ folder: own, clock: handClock(host.clock.now() + pause) });
    return record(host);
  };
  const nothing = { startedAt: 0, coins: 0, chat: [], topGifters: [], timeline: [], last: { gift: null } };
  const { startedAt } = enter('monday');
  host.context.road.handle({ type: 'chat', user: user('Dan'), text: 'hello' }, live);
  host.context.road.handle(gift('Noa', 'Rose', 1, 7), live);
  const monday = { startedAt, coins: 7, chat: [{ text: 'hello' }], topGifters: [{ coins: 7 }] };

  expect(await restart(5 * hour)).toMatchObject(monday);
  // 5 and 2 hours make 7 without an event, so a restart doesn't begin the six hours anew. What is
  // no longer shown is still kept, and joining the same room brings it back whole.
  expect(await restart(2 * hour)).toMatchObject(nothing);
  expect(enter('monday')).toMatchObject(monday);
  host.context.road.handle(gift('Noa', 'Rose', 1, 1), live);

  // The program may also stay open until the next evening.
  host.clock.pass(5 * hour);
  expect(record(host)).toMatchObject({ ...monday, coins: 8, topGifters: [{ coins: 8 }] });
  host.clock.pass(2 * hour);
  expect(record(host)).toMatchObject(nothing);
  const { sessions: past } = await host.ask<{ sessions: StreamSession[] }>('GET', '/api/sessions');
  expect(past).toMatchObject([{ id: String(startedAt), username: 'monday', coins: 8 }]);
  expect(enter('tuesday')).toMatchObject({ ...nothing, startedAt: host.clock.now(), timeline: [{}] });
  await host.stop();
});

test('a clock that is days ahead for a moment leaves on air who was the latest, and the curve whole', async () => {
  const clock = handClock();
  let ahead = 0;
  const host = await startTestHost(
    {
      stats,
      conn: ({ live }) =>
        void live.part('conn', () => ({ status: 'connected' as const, username: 'noa', message: '' })),
    },
    { clock: { ...clock, now: () => clock.now() + ahead } },
  );
  const startedAt = clock.now();
  host.context.road.handle(plain('follow', 'Dan'), live);
  clock.pass(2 * minute);
  // Nine days are far beyond the one day that latest events are kept. Dan must outlast both the
  // jump ahead and the way back.
  for (const wrong of [9 * 24 * hour, 0]) {
    ahead = wrong;
    clock.pass(2 * minute);
    expect(record(host).last.follow?.name).toBe('Dan');
  }
  const { timeline } = record(host);
  const steps = timeline.slice(1).map(({ t }, index) => t - timeline[index]!.t);
  expect([timeline[0]!.t, Math.min(...steps) > 0, Math.max(...steps)]).toEqual([
    startedAt,
    true,
    30 * second,
  ]);
  clock.pass(24 * hour);
  expect(record(host).last.follow).toBeNull();
  await host.stop();
});

test('nobody wakes to the figures of a stream that ended while the computer slept', async () => {
  const clock = handClock();
  // Sleep moves the wall clock and the steady one alike, so these seven hours have truly passed,
  // unlike with a clock that is set wrong.
  let slept = 0;
  let status: ConnState['status'] = 'connected';
  const host = await startTestHost(
    { stats, conn: ({ live }) => void live.part('conn', () => ({ status, username: 'noa', message: '' })) },
    { clock: { ...clock, now: () => clock.now() + slept, steady: () => clock.steady() + slept } },
  );
  host.context.services.find('stream')!.enterRoom({ id: '1', username: 'noa' });
  host.context.road.handle(gift('Dan', 'Rose', 5), live);
  clock.pass(minute);
  slept = 7 * hour;
  // The line has died, which is found out a little later.
  clock.pass(10 * second);
  // While the status still says `connected`, the stream is taken as running and keeps its 5 coins.
  // Once it doesn't, the seven hours count, and the figures are gone within ten seconds.
  expect(record(host).coins).toBe(5);
  status = 'connecting';
  clock.pass(10 * second);
  expect(record(host).coins).toBe(0);
  await host.stop();
});

test('of a combo that runs while the count starts again, only the rest counts', async () => {
  const host = await open();
  const roses = (total: number, ended = false) =>
    host.context.road.handle(gift('Noa', 'Rose', 1, total), { ...live, streak: { ended, id: 'a' } });
  host.context.road.handle({ type: 'viewers', count: 40 }, live);
  roses(90);
  host.clock.pass(second);
  await host.ask('POST', '/api/reset-session');
  // The number of viewers is a state of the room and not a sum, so it passes into the new count
  // and is its first peak.
  expect(record(host)).toMatchObject({ viewers: 40, peakViewers: 40 });
  roses(92);
  roses(95, true);
  // 95 − 90 = 5: the totals of the room run on through the reset, so the host has to remember how
  // much of this combo it had already counted.
  expect(record(host)).toMatchObject({ coins: 5, topGiftStream: { coins: 5 }, topStreak: { count: 5 } });
  await host.stop();
});

test('keeps the latest events for a day, the top gift until Sunday and the gallery until Monday', async () => {
  // A Friday noon by the clock of this computer.
  const clock = handClock(new Date(2026, 0, 9, 12).getTime());
  const host = await open({ clock });
  const { road } = host.context;
  const page = await host.page({ t: 'hello', role: 'overlay', orientation: 'portrait' });
  road.handle(gift('Noa', 'Rose', 1, 5), live);
  road.handle(gift('Dan', 'rose', 1, 4), live);
  road.handle(gift('Dan', 'rose', 1, 4), live);
  road.handle(gift('test_viewer', 'Rose', 1, 900), { source: 'simulated' });
  // 5 + 4 + 4 + 900 coins. The week's top gift is the greatest single one, so Noa's 5 beat Dan's
  // two times 4, while the gallery adds them up to 8. The test enters neither.
  expect(record(host)).toMatchObject({
    coins: 913,
    topGiftStream: { coins: 900 },
    topGiftWeek: { user: { name: 'Noa' }, coins: 5 },
  });
  expect(record(host).gallery!.gifts.rose!.leaders).toMatchObject([
    { user: { name: 'Dan' }, count: 8 },
    { user: { name: 'Noa' }, count: 5 },
  ]);
  // A test still shows on the widget of the week's top gift.
  expect((await page.next('topGiftShow')).show).toMatchObject({ gift: 'Rose', coins: 900 });

  // An event after at most five hours keeps the stream from ending by six quiet ones. The gift is
  // still the latest after 23 hours, and gone after 25.
  for (const quiet of [5, 5, 5, 5, 3]) {
    clock.pass(quiet * hour);
    road.handle({ type: 'viewers', count: 3 }, live);
  }
  expect(record(host).last.gift).toMatchObject({ coins: 900 });
  clock.pass(2 * hour);
  expect(record(host).last.gift).toBe(null);
  expect(record(host).topGiftWeek).toMatchObject({ coins: 5 });
  // This leads to one o'clock on Sunday by local time, when the week of the top gift is over. The
  // gallery's week goes by UTC and begins on Monday, so it still runs.
  clock.pass(12 * hour);
  expect(record(host).topGiftWeek).toBe(null);
  expect(record(host).gallery!.gifts.rose).toBeDefined();
  clock.pass(48 * hour);
  expect(record(host).gallery).toMatchObject({ gifts: {}, periodStart: Date.UTC(2026, 0, 12) });
  await host.stop();
});

test('a week that ends on air leaves the disk in the same turns as any event', async () => {
  const clock = handClock(Date.UTC(2026, 0, 11, 23, 59, 50));
  let later = 0;
  const host = await open({ clock: { ...clock, now: () => clock.now() + later } });
  const { road, store } = host.context;
  const rows = (table: string) => store.sql.all(`SELECT viewer FROM ${table}`);
  road.handle(gift('Noa', 'Rose', 1, 5), live);
  clock.pass(20 * second);
  road.handle(gift('Dan', 'Rose', 1, 4), live);
  // Noa's gift falls into the old week, Dan's into the new one 20 seconds later. The change of
  // week alone must not cause a write: both tables are still empty, and are filled by the end of
  // the next hour.
  expect([rows('stream_guests'), rows('week_gifts')]).toEqual([[], []]);
  clock.pass(hour);
  expect(rows('stream_guests')).toHaveLength(2);
  expect(rows('week_gifts')).toHaveLength(2);
  // Moves the wall clock a week ahead four times. With four periods kept, neither of the two weeks
  // with gifts is left then, and their rows have to go.
  for (let weeks = 0; weeks < 4; weeks++) {
    later += 7 * 24 * hour;
    clock.pass(minute);
  }
  clock.pass(hour);
  expect(rows('week_gifts')).toEqual([]);
  await host.stop();
});

test('neither a clock that was wrong nor a journey costs the week and the month what viewers gave', async () => {
  const own = join(folder, 'clocks');
  const days = 24 * hour;
  const clock = handClock(new Date(2026, 0, 14, 12).getTime());
  let wrong = 0;
  const restart = async () => {
    await host.stop();
    host = await open({ folder: own, clock: { ...clock, now: () => clock.now() + wrong } });
  };
  // One rose at the price of `coins`, so the gallery counts 1 whatever it cost. The donation is
  // kept in hundredths, 500 as 50,000.
  const give = (coins: number) => {
    host.context.road.handle(gift('Noa', 'Rose', coins), live);
    const donation = {
      type: 'donation',
      user: user('Noa'),
      amount: coins,
      currency: 'USD',
      text: '',
    } as const;
    host.context.road.handle(donation, { source: 'donation' });
  };
  const given = () => {
    const { topGiftWeek, gallery, donationsMonth } = record(host);
    return [topGiftWeek?.coins, gallery!.gifts.rose?.leaders[0]?.count, donationsMonth?.USD];
  };
  let host = await open({ folder: own, clock });
  give(500);
  // An empty battery, and a date that was set wrong: at the start, and while the program runs.
  for (const off of [-3653 * days, 20 * days]) {
    // Ten years back or 20 days ahead, both lie in another week and another month, so the figures
    // start out empty there.
    wrong = off;
    await restart();
    expect(given()).toEqual([undefined, undefined, undefined]);
    give(1);
    wrong = 0;
    clock.pass(minute);
    // The right time leads back to the period that has the 500, not to a new one. The 1 given
    // meanwhile stays in the wrong period and is found there again below.
    expect(given()).toEqual([500, 1, 50_000]);
    wrong = off;
    clock.pass(minute);
    expect(given()).toEqual([1, 1, 100]);
    wrong = 0;
    await restart();
    expect(given()).toEqual([500, 1, 50_000]);
  }
  // Periods are found by name, not by the moment they began, which differs between zones. The
  // clock stands at midweek, so no zone shifts it into another week or month.
  for (const zone of ['Pacific/Auckland', 'America/Los_Angeles']) {
    vi.stubEnv('TZ', zone);
    await restart();
    expect(given()).toEqual([500, 1, 50_000]);
  }
  vi.unstubAllEnvs();
  await host.stop();
});

test('what was sent of a gift before it came into the gallery is there at once', async () => {
  const host = await open();
  const dashboard = await host.page();
  // The messages of the page add up, so this can only turn from false to true: it has to be asked
  // once before the widget comes and once after.
  const told = async () => {
    host.clock.pass(second);
    await dashboard.caughtUp();
    return JSON.stringify(dashboard.messages).includes('"perfume":{');
  };
  host.context.road.handle(gift('Dan', 'Perfume', 20, 3), live);
  expect(await told()).toBe(false);
  const settings = { gallery: '[{"gift":"Perfume","goal":9}]' };
  host.context.data.update('links', [{ ...newWidget('giftGallery'), id: 'link-giftGallery', settings }]);
  expect(await told()).toBe(true);
  expect(record(host).gallery!.gifts.perfume).toMatchObject({ leaders: [{ count: 3 }] });
  await host.stop();
});

test('adds up the donations of a month by currency', async () => {
  const clock = handClock(new Date(2026, 0, 31, 20).getTime());
  const host = await open({ clock });
  const donate = (
    from: string,
    amount: number,
    currency: string,
    source: EventOrigin['source'] = 'donation',
  ) =>
    host.context.road.handle({ type: 'donation', user: user(from), amount, currency, text: '' }, { source });
  expect(record(host).donationsMonth).toBe(undefined);
  // Two spellings of one currency, and amounts that floating point can't hold exactly: 0.1 + 0.2
  // isn't quite 0.3. The exact 30 for Noa needs sums in whole hundredths.
  donate('Noa', 0.1, 'usd');
  donate('Dan', 0.25, 'USD');
  donate('Noa', 0.2, 'USD');
  donate('test_viewer', 500, 'USD', 'simulated');
  expect(record(host)).toMatchObject({ donationsMonth: { USD: 55 }, last: { donation: { amount: 500 } } });
  expect(record(host).topDonors!.map(({ user, value }) => [user.name, value])).toEqual([
    ['Noa', 30],
    ['Dan', 25],
  ]);
  await host.ask('POST', '/api/highlights/donations/reset');
  // The reset empties the sum of the month to `{}` and leaves the donors alone. Five hours later,
  // at one in the morning, a new month has begun, which has no sum at all until somebody donates.
  expect(record(host)).toMatchObject({ donationsMonth: {}, topDonors: [{ value: 30 }, { value: 25 }] });
  clock.pass(5 * hour);
  expect(record(host).donationsMonth).toBe(undefined);
  await host.stop();
});

test('follows the pace of the last minutes, how viewers take part, and the totals of all streams', async () => {
  const host = await open();
  const { road, services } = host.context;
  services.find('stream')!.enterRoom({ id: 'room1', username: 'streamer' });
  const say = (from: string) => road.handle({ type: 'chat', user: user(from), text: 'hi' }, live);
  road.handle(likes('Noa', 100), live);
  say('Noa');
  say('Noa');
  road.handle(plain('follow', 'Dan'), live);
  road.handle(plain('follow', 'Dan'), live);
  road.handle(gift('test_viewer', 'Rose', 1, 5), { source: 'simulated' });
  host.clock.pass(30 * second);
  say('Noa');
  // Announces a message of our own that comes back through the room. It shows in the chat, but the
  // comments stay at 3, and Bot isn't among those who take part.
  road.expectOwn('Welcome!');
  road.handle({ type: 'chat', user: user('Bot'), text: 'Welcome!' }, live);
  expect(record(host).chat.at(-1)).toMatchObject({ user: { name: 'Bot' }, text: 'Welcome!' });
  host.clock.pass(2 * second);
  expect(tracker(host).stats.sums.m1).toEqual({
    likes: 100,
    comments: 3,
    shares: 0,
    follows: 2,
    gifts: 5,
    coins: 5,
  });
  // Taking part is counted more strictly than the pace. Two messages at one moment count once, and
  // the one 30 seconds later counts again; Dan's second follow doesn't, and the test viewer is
  // left out.
  expect(
    tracker(host).engagers.map(({ user, counts }) => [user.name, counts.likes, counts.chats, counts.follows]),
  ).toEqual([
    ['Noa', 100, 2, 0],
    ['Dan', 0, 0, 1],
  ]);

  host.clock.pass(3 * minute);
  const { sums, minutes } = tracker(host).stats;
  // The likes are 3 minutes and 32 seconds old: out of the last minute, within the last five, and
  // fourth from the end of a series that runs from old to new.
  expect([sums.m1.likes, sums.m5.likes, sums.m60.likes]).toEqual([0, 100, 100]);
  expect(minutes.likes).toHaveLength(30);
  expect(minutes.likes.slice(-4)).toEqual([100, 0, 0, 0]);

  services.find('stream')!.enterRoom({ id: 'room2', username: 'streamer' });
  road.handle(likes('Noa', 1), live);
  // Another room clears the pace and those who took part, while the lifetime goes on: 100 + 1
  // likes and 3 comments, without the 5 gifts of the test.
  expect(tracker(host)).toMatchObject({
    stats: { sums: { m60: { likes: 1 } }, lifetime: { likes: 101, comments: 3, gifts: 0 } },
    engagers: [{ counts: { likes: 1 } }],
  });
  await host.ask('POST', '/api/games/stats-tracker/reset-lifetime');
  expect(tracker(host).stats.lifetime.likes).toBe(0);
  expect(record(host).likes).toBe(1);
  await host.stop();
});
