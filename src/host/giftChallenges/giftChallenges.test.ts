/*
 * Runs gift challenges in a started host whose clock is moved by hand, and reads the outcome from
 * the live stats. Gifts enter through the road, the streamer's changes through POST requests or
 * the stored config. Figures such as 53/50 ×1 stand for value, target and completions. The room
 * and the two clock shifts are module variables that outlive a host, so tests that shift a clock
 * put it back when they finish.
 */
import { cpSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished, test } from 'vitest';
import { type GiftChallengeConfig, giftChallengeDefaults } from '@/core/model/challenges/giftChallenges';
import type { GiftEvent } from '@/core/model/events/events';
import type { CatalogueGift } from '@/core/model/gifts/giftAnims';
import { testViewer } from '@/core/model/viewers/testViewer';
import stats from '../stats/domain';
import { handClock } from '../testing/handClock';
import { startTestHost } from '../testing/testHost';
import giftChallenges from './domain';

const user = { id: 'noa', name: 'Noa' };
const gift = (name: string, count = 1, more: Partial<GiftEvent> = {}): GiftEvent => ({
  type: 'gift',
  user,
  gift: name,
  coins: 1,
  count,
  ...more,
});

/** The live room that the host is in. */
let room = '';
/** By how much the computer's clock was set on. */
let setOn = 0;
/** How long the computer stood still: what was due meanwhile comes later. */
let stoodStill = 0;

/**
 * An empty list leaves the config alone, so a second host on the same folder goes on with what the
 * first one stored.
 */
async function open(items: Partial<GiftChallengeConfig>[], folder?: string) {
  const clock = handClock();
  // Both shifts are read at each call, so a test can change them while the host runs. Standing
  // still moves both clocks, setting the clock moves only the time of day, and neither makes a
  // timer fire.
  const computers = {
    ...clock,
    now: () => clock.now() + setOn + stoodStill,
    steady: () => clock.steady() + stoodStill,
  };
  const host = await startTestHost({ giftChallenges, stats }, { folder, clock: computers });
  const { data, road, services, live } = host.context;
  services.offer('room', {
    get current() {
      return room ? { id: room } : null;
    },
    gifts: { gifts: [{ name: 'Lion', coins: 29_999, image: 'https://x/lion.png' }] },
  } as never);
  // Replaces the whole list. Ids follow the position, so the first challenge stays c0 and keeps
  // its count, unless an item brings its own id.
  const setUp = (list: Partial<GiftChallengeConfig>[], resetOnNewStream = true) =>
    expect(
      data.update('giftChallenges', {
        resetOnNewStream,
        items: list.map((item, index) => ({
          ...giftChallengeDefaults,
          id: `c${index}`,
          gift: 'Rose',
          ...item,
        })),
      }),
    ).toEqual({ ok: true });
  if (items.length) setUp(items);
  return {
    ...host,
    setUp,
    send: (...gifts: GiftEvent[]) => {
      for (const each of gifts) road.handle(each, { source: 'live' });
    },
    /** A report of a streak, as the room makes them: with the running total. */
    report: (total: number, ended = false) =>
      road.handle(gift('Rose', total), { source: 'live', streak: { ended, id: '1' } }),
    enter: (id: string) => {
      room = id;
      services.find('stream')!.enterRoom({ id, username: 'me' });
    },
    leave: () => {
      room = '';
    },
    ask: (path: string, body?: object) => host.ask('POST', `/api/gift-challenges/${path}`, body),
    views: () => live.read('stats').giftChallenges!,
  };
}
type Open = Awaited<ReturnType<typeof open>>;

const figures = ({ views }: Open) =>
  views().map(({ value, target, completions }) => `${value}/${target} ×${completions}`);

test('a combo that passes the target does what the streamer chose, told of in one part or in five', async () => {
  const modes = ['keep', 'reset', 'raise', 'double', 'hide'] as const;
  const wanted = ['53/50 ×1', '3/50 ×1', '53/100 ×1', '53/100 ×1', '50/50 ×1'];
  // The totals are running ones: five reports add 1 each, the single one adds 5. From 48 both come
  // to 53.
  for (const totals of [[5], [1, 2, 3, 4, 5]]) {
    const host = await open(modes.map(onReached => ({ onReached })));
    host.send(gift('Rose', 48));
    for (const total of totals) host.report(total, total === 5);
    expect(figures(host)).toEqual(wanted);

    // The one that hides lets its celebration be seen first, and counts no more.
    expect(host.views()[4]!.done).toBe(false);
    host.clock.pass(3000);
    expect(host.views()[4]!.done).toBe(true);
    host.send(gift('Rose', 150));
    // 53 + 150 = 203. Reset has 3 + 150 = 153, three more rounds with 3 left; raise passes 100,
    // 150 and 200 and aims at 250; double passes 100 and 200 and aims at 400.
    expect(figures(host)).toEqual(['203/50 ×1', '3/50 ×4', '203/250 ×4', '203/400 ×3', '50/50 ×1']);
    await host.stop();
  }
});

test('a host that is killed in the middle of a combo counts it to the gift', async () => {
  for (const killedAfter of [1, 2, 3, 4]) {
    const host = await open([{ onReached: 'reset' }]);
    host.send(gift('Rose', 48));
    for (let total = 1; total <= killedAfter; total++) {
      host.clock.pass(total % 2 ? 450 : 50);
      host.report(total);
    }
    const left = mkdtempSync(join(tmpdir(), 'tavro-killed-'));
    onTestFinished(() => rmSync(left, { recursive: true, force: true }));
    // Copied while the host still runs, so nothing that its stop writes gets in. The latest writes
    // may be in the WAL file alone, so both files are needed.
    for (const file of ['tavro.db', 'tavro.db-wal']) cpSync(join(host.folder, file), join(left, file));
    await host.stop();

    const next = await open([], left);
    // The same streak goes on. The stored count and the stored part of the streak must agree:
    // after 48 + 3, the total of 5 adds 2 and gives 53.
    next.report(5, true);
    expect([figures(next), next.context.live.read('stats').gifts]).toEqual([['3/50 ×1'], 53]);
    await next.stop();
  }
});

test('gifts are known by their number, else by their name, and count as gifts or as coins', async () => {
  const host = await open([
    { giftId: 5 },
    { gift: 'rOSE ' },
    { gift: '', countBy: 'coins' },
    { enabled: false },
    { gift: 'lion' },
  ]);
  host.send(
    gift('Rose', 2, { giftId: 7 }),
    gift('Rose', 3, { giftId: 5 }),
    gift('Rose'),
    gift('Lion', 2, { coins: 10 }),
  );
  // c0 takes the 3 with number 5 and the 1 without a number, but not the 2 with number 7. c1 takes
  // 2 + 3 + 1 by name. The empty gift stands for any, here 6 coins + 2 × 10.
  expect(host.views().map(({ value }) => value)).toEqual([4, 6, 26, 0, 2]);
  expect(host.views()[4]!.image).toBe('https://x/lion.png');
  await host.stop();
});

test('a race starts with its first gift, and begins anew with the first one after its time', async () => {
  const race = { mechanic: 'race', target: 10, timeLimit: 60, onReached: 'raise' } as const;
  const host = await open([race]);
  const clockOf = () => host.views()[0]!.endsAt ?? 0;
  expect(clockOf()).toBe(0);
  host.send(gift('Rose', 9));
  expect(clockOf()).toBe(host.clock.now() + 60_000);
  host.clock.pass(60_000);
  host.send(gift('Rose'));
  expect([figures(host), clockOf()]).toEqual([['10/20 ×1'], 0]);

  host.send(gift('Rose', 5));
  host.clock.pass(60_001);
  // What was lost stays to be seen until somebody gives again.
  expect(host.views()[0]).toMatchObject({ value: 15, fails: 0 });
  // The lost race is settled only now: the value starts with these 2, and the raised target of 20
  // goes back to 10.
  host.send(gift('Rose', 2));
  expect(host.views()[0]).toMatchObject({
    value: 2,
    target: 10,
    fails: 1,
    endsAt: host.clock.now() + 60_000,
  });
  await host.stop();
});

test('the last gift wins the race though the computer stood still until after its end', async () => {
  const host = await open([{ mechanic: 'race', target: 10, timeLimit: 60 }]);
  onTestFinished(() => {
    stoodStill = 0;
  });
  host.send(gift('Rose', 9));
  host.clock.pass(59_000);
  // The clocks now say 62 s, but the timer for 60 s hasn't fired. Until it does, watchRaceEnds
  // puts a gift at the end at the latest, so 9 + 1 comes in time.
  stoodStill = 3000;
  host.send(gift('Rose'));
  expect(host.views()[0]).toMatchObject({ value: 10, completions: 1, fails: 0 });
  await host.stop();
});

test('a race whose time is up is lost, also where the timer for its end came a moment early', async () => {
  const host = await open([{ mechanic: 'race', target: 10, timeLimit: 60 }]);
  onTestFinished(() => {
    stoodStill = 0;
  });
  host.send(gift('Rose', 9));
  // The timer fires when the clock reads 1 ms before the end. watchRaceEnds then notes the end
  // itself; with the reading alone, the late gift would be put back to the end and win.
  stoodStill = -1;
  host.clock.pass(70_000);
  host.send(gift('Rose'));
  expect(host.views()[0]).toMatchObject({ value: 1, completions: 0, fails: 1 });
  await host.stop();
});

test('the side of a tug that leads by the target wins, and the rope goes back to the middle', async () => {
  const host = await open([{ mechanic: 'tug', rival: 'Lion', target: 3, onReached: 'keep' }]);
  const rope = () => {
    const { value, rivalValue, completions, winner } = host.views()[0]!;
    return `${value}:${rivalValue} ×${completions} ${winner}`;
  };
  host.send(gift('Rose', 2), gift('Lion', 4));
  expect(rope()).toBe('2:4 ×0 ');
  // From 2:4 the first Lion makes a lead of 3 and wins, and the second one already counts on the
  // new rope.
  host.send(gift('Lion', 2));
  expect(rope()).toBe('0:1 ×1 b');
  host.send(gift('Rose', 4));
  expect(rope()).toBe('0:0 ×2 a');
  await host.stop();
});

test('what the streamer changes by hand or in the setup', async () => {
  // Plain objects inherit a property called constructor, so a state looked up by this id must not
  // turn out to be that one.
  const host = await open([{ onReached: 'hide' }, {}, { onReached: 'raise' }, { id: 'constructor' }]);
  const all = ['c0', 'c1', 'c2', 'constructor'];
  for (const id of all) expect(await host.ask(`${id}/adjust`, { delta: 60 })).toEqual({ ok: true });
  host.clock.pass(3000);
  expect(host.views().map(({ done }) => done)).toEqual([true, false, false, false]);
  for (const id of all) await host.ask(`${id}/adjust`, { delta: -20 });
  // 60 − 20 = 40 is below 50, so the completion is taken back. The raised target stays at 100 with
  // its completion.
  expect(figures(host)).toEqual(['40/50 ×0', '40/50 ×0', '40/100 ×1', '40/50 ×0']);
  expect(host.views()[0]!.done).toBe(false);
  await host.ask('c1/adjust', { delta: -100 });
  for (const delta of ['1', 0.5, Number.NaN, 1e12]) {
    expect(await host.ask('c1/adjust', { delta })).toMatchObject({ ok: false });
  }
  expect(await host.ask('gone/reset')).toMatchObject({ ok: false });

  host.setUp([{ target: 80 }, { target: 0.5 + 0.5 }, { onReached: 'raise', target: 15 }]);
  // In c1, 40 − 100 stopped at 0. In c2 the 40 is measured anew: it passes 15 and 30 and aims at
  // 45, hence two completions.
  expect(figures(host)).toEqual(['40/80 ×0', '0/1 ×0', '40/45 ×2']);
  host.setUp([{ target: 40, onReached: 'reset' }]);
  expect(figures(host)).toEqual(['0/40 ×1']);
  await host.ask('c0/reset');
  expect(figures(host)).toEqual(['0/40 ×0']);
  host.setUp([{}, {}]);
  host.send(gift('Rose', 9));
  await host.ask('reset');
  expect(figures(host)).toEqual(['0/50 ×0', '0/50 ×0']);
  await host.stop();
});

test('each live room begins at 0, and the own one goes on after a look into another', async () => {
  const host = await open([{}]);
  const value = () => host.views()[0]!.value;
  host.send(gift('Rose', 7));
  host.enter('mine');
  expect(value()).toBe(0);
  host.send(gift('Rose', 5));
  host.clock.pass(1000);
  host.enter('other');
  expect(value()).toBe(0);
  host.send(gift('Rose', 2));
  host.clock.pass(1000);
  host.enter('mine');
  expect(value()).toBe(5);

  // Hours after the last gift that stream is over, unless its room turns out to be live still.
  host.leave();
  host.clock.pass(7 * 60 * 60 * 1000);
  expect(value()).toBe(0);
  host.send(gift('Rose', 3));
  // The same room again means that its stream wasn't over: its own 5 come back, and the 3 given in
  // between aren't added.
  host.enter('mine');
  expect(value()).toBe(5);

  host.setUp([{}], false);
  host.clock.pass(1000);
  host.enter('next');
  expect(value()).toBe(5);
  await host.stop();
});

test('what a test adds on a live stream goes again, also where it has ended the challenge', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'tavro-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  const items = [{ onReached: 'hide' }, { onReached: 'raise' }, { gift: 'Lion' }] as const;
  let host = await open([...items], folder);
  const tryOut = (count: number) =>
    host.context.road.handle({ ...gift('Rose', count), user: testViewer() }, { source: 'simulated' });
  host.enter('1');
  host.send(gift('Rose', 10));
  tryOut(100);
  expect(figures(host)).toEqual(['50/50 ×1', '110/150 ×2', '0/50 ×0']);
  // What viewers give meanwhile, and what the streamer adds, is theirs.
  host.send(gift('Rose', 5), gift('Lion', 1));
  await host.ask('c1/adjust', { delta: 2 });
  host.clock.pass(31_000);
  // Only the test's 100 goes, with the completions it made: 10 + 5 = 15, and c1 also keeps the 2
  // added by hand. The hidden challenge has counted the 5 meanwhile.
  expect(figures(host)).toEqual(['15/50 ×0', '17/50 ×0', '1/50 ×0']);

  // Whoever takes the test off by hand doesn't take it from the viewers.
  tryOut(4);
  for (const delta of [-1, -10]) await host.ask('c1/adjust', { delta });
  // 17 + 4 − 11 = 10. The 11 use up the test's 4 and then 7 of the rest, so nothing is left to go
  // later.
  expect(figures(host)[1]).toBe('10/50 ×0');
  host.clock.pass(31_000);
  expect(figures(host)[1]).toBe('10/50 ×0');
  await host.ask('c1/adjust', { delta: 7 });

  tryOut(100);
  // The test's 100 is still counted here, so taking it off must not depend on this host's timer.
  await host.stop();
  host = await open([], folder);
  expect(figures(host)).toEqual(['15/50 ×0', '17/50 ×0', '1/50 ×0']);
  await host.stop();
});

test('a challenge from before the first live room has its picture as soon as the gifts of TikTok are known', async () => {
  const host = await open([{ gift: 'Panda' }]);
  const pictures = () => host.views().map(({ image }) => image);
  expect(pictures()).toEqual(['']);
  const listed = host.context.services.find('room')!.gifts.gifts as CatalogueGift[];
  listed.push({ name: 'Panda', coins: 5, image: 'https://x/panda.png' });
  host.clock.pass(10_000);
  expect(pictures()).toEqual(['https://x/panda.png']);
  await host.stop();
});

test('a race takes its time, and one that is over stays away, although the clock of the computer is set', async () => {
  const host = await open([
    { mechanic: 'race', timeLimit: 60 },
    { target: 10, onReached: 'hide' },
  ]);
  host.send(gift('Rose', 10));
  const end = host.clock.now() + 60_000;
  host.clock.pass(3000);
  onTestFinished(() => {
    setOn = 0;
  });
  for (const ms of [-3_600_000, 7_200_000]) {
    setOn = ms;
    host.clock.pass(300);
    // The stored times move along with the clock. Otherwise, an hour back, the 3 s since the
    // target would turn negative, less than farewellMs, and the hidden challenge would show again.
    expect(host.views()).toMatchObject([{ endsAt: end + ms }, { done: true }]);
  }
  await host.stop();
});
