/*
 * Runs the moments in a test host whose clock is moved by hand. Events go in through the road, as
 * live or simulated, and the tests read what comes out of the live "games" part, or what a
 * connected page was sent. What must outlive the program is checked by stopping the host and
 * starting another on the same temporary folder. Time passes only when a test says so, which makes
 * every expiry exact.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished, test, vi } from 'vitest';
import { newVip } from '@/core/model/data/newRecords';
import type { LiveEvent, LiveUser } from '@/core/model/events/events';
import { testViewer } from '@/core/model/viewers/testViewer';
import { reelFloors } from '@/widgets/levelUp/rules';
import type { EventSource, HostDomain } from '../contract';
import data from '../data/domain';
import stats from '../stats/domain';
import { handClock } from '../testing/handClock';
import { startTestHost, type TestHost } from '../testing/testHost';
import moments from './domain';

const minute = 60_000;
const momentsOf = ({ context }: TestHost) => context.live.read('games').moments!;
const viewer = (id: string, more: Partial<LiveUser> = {}): LiveUser => ({ id, name: id, ...more });
const happens = (host: TestHost, event: LiveEvent, source: EventSource = 'live') =>
  host.context.road.handle(event, { source });

/**
 * Starts a host on its own folder. The host given back here is the first one for good: after a
 * restart a test has to go on with what restart() returns, as the old one is stopped.
 */
async function open(domains: Record<string, HostDomain> = { moments }) {
  const folder = mkdtempSync(join(tmpdir(), 'tavro-moments-'));
  let host = await startTestHost(domains, { folder });
  // Reads the variable at the end of the test, so it stops whichever host runs last, and only then
  // removes the folder under it.
  onTestFinished(async () => {
    await host.stop();
    rmSync(folder, { recursive: true, force: true });
  });
  return {
    host,
    async restart() {
      await host.stop();
      // The new clock goes on five seconds after the old one, so stored times lie in the past, as
      // after a real restart.
      host = await startTestHost(domains, { folder, clock: handClock(host.clock.now() + 5000) });
      return host;
    },
  };
}

test('a thousand viewers come in within a minute: only who may be greeted is told of, and it stays short', async () => {
  const { host, restart } = await open({ data, moments, stats });
  // The join of "regular" below still counts as a VIP: neither the @, the capital letter nor the
  // switched-off entry stands in the way.
  host.context.data.update('vips', [{ ...newVip(), handle: '@Regular', enabled: false }]);
  // Ten roses of 5 coins make the 50 coins expected of the giver below.
  happens(host, { type: 'gift', user: viewer('giver'), gift: 'Rose', coins: 5, count: 10 });
  const avatar = `https://pictures.test/${'x'.repeat(400)}.jpeg`;
  const page = await host.page({ t: 'hello', role: 'overlay', orientation: 'portrait', link: 'entrance' });
  let longest = 0;
  // A thousand rounds of 60 ms are the minute: 2000 joins, half of them from fan club members of
  // level 3 and half from guests without a level.
  for (let count = 0; count < 1000; count++) {
    happens(host, { type: 'join', user: viewer(`fan${count}`, { avatar, teamLevel: 3 }) });
    happens(host, { type: 'join', user: viewer(`guest${count}`, { avatar }) });
    host.clock.pass(60);
    // A page that can't keep up gets only the latest.
    if (count % 10 === 0) await page.caughtUp();
    // Measured in each round, because the peak counts and not what is left at the end.
    longest = Math.max(longest, JSON.stringify(host.context.live.read('games')).length);
  }
  // The long avatars give this its weight: all thousand fans at over 400 characters each would
  // come to more than 400,000, far above the 65,536 allowed.
  expect(longest).toBeLessThan(64 * 1024);
  // Gathers the joins of all messages so far. The same join comes in several of them, so the ids
  // are counted through a set.
  const told = () =>
    page.messages.flatMap(message => (message.t === 'games' ? message.games.moments!.entrance!.joins : []));
  // On a busy machine the latest comes only when the host knows that the page has caught up.
  await vi.waitFor(() => expect(new Set(told().map(({ user }) => user.id)).size).toBe(1000));
  // A guest has no level, so a single one told of would break this.
  expect(told().every(({ fanLevel }) => fanLevel === 3)).toBe(true);

  // "nobody" comes in last, yet the list still ends with "regular": a plain viewer isn't added.
  for (const id of ['giver', 'regular', 'nobody']) happens(host, { type: 'join', user: viewer(id) });
  expect(momentsOf(host).entrance!.joins.slice(-2)).toMatchObject([
    { user: { id: 'giver' }, rank: 1, coins: 50, vip: false },
    { user: { id: 'regular' }, rank: 0, vip: true, test: false },
  ]);
  // Fifty more joins at the same moment are too many to keep. The oldest fan gives way, while the
  // giver and the VIP stay although they came before him.
  for (let count = 0; count < 50; count++)
    happens(host, { type: 'join', user: viewer(`fan${count}`, { teamLevel: 3 }) });
  const { epoch, joins } = momentsOf(host).entrance!;
  const isWaiting = (id: string) => joins.some(({ user }) => user.id === id);
  expect(['giver', 'regular', 'fan49', 'fan0'].map(isWaiting)).toEqual([true, true, true, false]);
  host.clock.pass(10_000);
  expect(momentsOf(host).entrance!.joins).toEqual([]);

  const again = await restart();
  happens(again, { type: 'join', user: testViewer() }, 'simulated');
  const after = momentsOf(again).entrance!;
  // The epoch changes with each start while the ids go on rising, so a new join is never taken for
  // one from before the restart.
  expect(after.epoch).not.toBe(epoch);
  expect(after.joins).toMatchObject([{ test: true }]);
  expect(after.joins[0]!.id).toBeGreaterThan(joins.at(-1)!.id);
}, 30_000);

test('a viewer’s level is remembered for good, and each rise is told once', async () => {
  const { host, restart } = await open();
  // Rises are told for eight seconds only. The clock stands still in this test, so none drops out
  // between two checks.
  const rises = (of = host) =>
    (momentsOf(of).levelUp?.ups ?? []).map(({ user, from, to }) => [user.name, from, to]);
  const writes = (of: TestHost, user: LiveUser, source?: EventSource) =>
    happens(of, { type: 'chat', user, text: 'שלום' }, source);
  // The uid stays the same while id and name follow the argument, which makes "noa_new" below the
  // same viewer under a new name.
  const noa = (teamLevel?: number, name = 'noa') => viewer(name, { uid: '7', teamLevel });

  // The first 4 only makes her known, and the first 5 is the rise from 4. The later 4 is a late
  // message: it neither lowers what is stored nor lets the 5 after it count again.
  for (const level of [4, 4, 5, 5, 4, 5]) writes(host, noa(level));
  // A message without a level doesn't reset the stored one to zero.
  writes(host, noa());
  expect(rises()).toEqual([['noa', 4, 5]]);
  // Made up by the streamer, so the real ones are still to come.
  writes(host, noa(9), 'simulated');
  expect(rises()).toEqual([
    ['noa', 4, 5],
    ['noa', 5, 9],
  ]);

  // A new member joins under our eyes; of somebody else nobody knows since when.
  writes(host, viewer('dan'));
  // Coming in isn't enough to be known as a non-member; only a chat message or a gift is. So
  // itay's level 1 isn't told, just like that of maya, who wasn't seen before.
  happens(host, { type: 'join', user: viewer('itay') });
  for (const id of ['dan', 'itay', 'maya']) writes(host, viewer(id, { teamLevel: 1 }));
  expect(rises().slice(2)).toEqual([['dan', 0, 1]]);

  const again = await restart();
  expect(rises(again)).toEqual([]);
  // Told as 5 to 6: the simulated 9 was kept in memory only and never reached the store.
  writes(again, noa(6, 'noa_new'));
  // Her level 1 was told to nobody but was stored, so the 2 counts as a rise from it.
  writes(again, viewer('maya', { teamLevel: 2 }));
  expect(rises(again)).toEqual([
    ['noa_new', 5, 6],
    ['maya', 1, 2],
  ]);
  expect(reelFloors(5, 6)).toEqual([5, 6]);
});

test('a test message rises the test viewer, and a test of a command doesn’t', async () => {
  const { host } = await open();
  host.context.chatCommands.add(() => ['!join']);
  const says = (text: string) => happens(host, { type: 'chat', user: testViewer(), text }, 'simulated');
  says('!join');
  expect(momentsOf(host).levelUp!.ups).toEqual([]);
  says('בדיקה');
  // The second message rises as well, since the test viewer goes from 11 to 12 each time and
  // nothing is remembered of it.
  says('בדיקה');
  expect(momentsOf(host).levelUp!.ups).toMatchObject([{ test: true }, { test: true }]);
});

test('chests and the latest events outlive a restart, without those that were only tried out', async () => {
  const { host, restart } = await open();
  happens(host, { type: 'treasure', user: viewer('noa'), coins: 500 });
  happens(host, { type: 'gift', user: viewer('dan', { avatar: 'a' }), gift: 'Rose', coins: 5, count: 4 });
  happens(host, { type: 'like', user: viewer('dan'), count: 15 });
  happens(host, { type: 'follow', user: testViewer() }, 'simulated');
  const before = momentsOf(host);
  // The lane of the gift holds the coins of all four roses, 4 times 5, and a missing avatar
  // becomes an empty string.
  expect(before.eventBar!.lanes).toEqual({
    gift: {
      user: { id: 'dan', name: 'dan', avatar: 'a' },
      at: host.clock.now(),
      gift: 'Rose',
      count: 4,
      coins: 20,
    },
    like: { user: { id: 'dan', name: 'dan', avatar: '' }, at: host.clock.now(), count: 15 },
    follow: expect.anything(),
  });

  const again = await restart();
  expect(momentsOf(again).treasureBox).toEqual(before.treasureBox);
  // The follow came from the test viewer, and such entries are dropped at the start.
  const { follow: _, ...real } = before.eventBar!.lanes;
  expect(momentsOf(again).eventBar!.lanes).toEqual(real);
  again.clock.pass(6 * minute);
  expect(momentsOf(again).treasureBox!.boxes).toEqual([]);
  // Past the 24 hours that a latest event is kept; the hourly sweep takes it out.
  again.clock.pass(25 * 60 * minute);
  expect(momentsOf(again).eventBar!.lanes).toEqual({});

  happens(again, { type: 'share', user: viewer('dan') });
  const clear = (body: object) =>
    fetch(`http://localhost:${again.port}/api/games/moments/clear`, {
      method: 'POST',
      headers: { referer: `http://localhost:${again.port}/` },
      body: JSON.stringify(body),
    });
  // A body that doesn't name the lanes is refused and clears nothing.
  expect((await clear({})).ok).toBe(false);
  expect(momentsOf(again).eventBar!.lanes.share).toBeDefined();
  expect((await clear({ what: 'lanes' })).ok).toBe(true);
  expect(momentsOf(again).eventBar!.lanes).toEqual({});
});

test('half a minute after a test on a live stream the latest are its viewers again', async () => {
  const { host } = await open({ moments, stats });
  host.context.services.find('stream')!.enterRoom({ id: 'room1', username: 'streamer' });
  for (const [user, source] of [
    [viewer('noa'), 'live'],
    [testViewer(), 'simulated'],
  ] as const)
    happens(host, { type: 'treasure', user, coins: 500 }, source);
  const chests = () => momentsOf(host).treasureBox!.boxes.map(({ user }) => user.id);
  expect(chests()).toEqual(['noa', 'test_viewer']);
  const latest = (type: 'follow' | 'share') => momentsOf(host).eventBar!.lanes[type]?.user.id;
  // The follow has a real viewer to go back to and the share has none. Each is tried twice,
  // because the second try must not take the test viewer of the first for the one to bring back.
  for (const type of ['follow', 'share'] as const) {
    if (type === 'follow') happens(host, { type, user: viewer('noa') });
    for (let times = 0; times < 2; times++) happens(host, { type, user: testViewer() }, 'simulated');
  }
  expect([latest('follow'), latest('share')]).toEqual(['test_viewer', 'test_viewer']);
  host.clock.pass(minute / 2);
  expect([latest('follow'), latest('share')]).toEqual(['noa', undefined]);
  expect(chests()).toEqual(['noa']);
});
