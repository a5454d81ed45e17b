/*
 * Plays the timer engine on a simulated table and checks the clock by its numbers. `play` sets up
 * a game from rules and settings, and its helpers send the streamer's orders and the viewers'
 * events, while `pass` moves a time that stands still otherwise; that is why exact results can be
 * expected. Most tests need `start` first, as events before the first start count for nothing. The
 * steps within a test build on each other, so changing one shifts the numbers after it.
 */
import { expect, test } from 'vitest';
import type { TimerConfig, TimerRule } from '@/core/model/data/appData';
import { defaultAppData } from '@/core/model/data/defaultAppData';
import { tryGame } from '@/core/model/games/tryGame';
import timer from './engine';
import { newTimerRule } from './rules';

const minute = 60_000;

/**
 * `more` is spread last, so it wins over the defaults. `onAir` matters only to the test of what
 * the streamer tries out.
 */
function play(rules: TimerRule[], more: Partial<TimerConfig> = {}, onAir = false) {
  const config = { ...defaultAppData().timer, rules, ...more };
  const table = tryGame(timer, { data: { timer: config }, onAir });
  // Reads the state anew at each call; a kept result would show an older moment.
  const clock = () => table.state().timer!;
  const user = (id: string) => ({ id, name: id });
  return {
    ...table,
    clock,
    // Starts from the config given to `play`, so a second call drops what the first one changed.
    configure: (changed: Partial<TimerConfig>) => table.change({ timer: { ...config, ...changed } }),
    /** In seconds. */
    left: () => (clock().running ? clock().endsAt - table.now() : clock().remainingMs) / 1000,
    order: (op: string, seconds?: number) => table.ask('/api/timer', { op, seconds }),
    like: (id: string, count: number) => table.hear({ type: 'like', user: user(id), count }),
    donate: (amount: number) =>
      table.hear({ type: 'donation', user: user('noa'), amount, currency: 'USD', text: '' }),
    act: (type: 'follow' | 'share' | 'subscribe', id = 'noa') => table.hear({ type, user: user(id) }),
  };
}

test('the streamer starts, pauses, sets and resets the clock; the end comes once, with its automation', () => {
  const table = play([], { startMinutes: 2, onEndAutomation: 'fireworks' });
  expect(table.clock()).toMatchObject({ running: false, started: false, remainingMs: 2 * minute });
  table.order('start');
  table.pass(30_400);
  table.order('pause');
  table.pass(minute);
  // 120 seconds less 30.4; the minute that passed during the pause costs nothing.
  expect(table.left()).toBe(89.6);
  table.order('start');
  table.order('add', 30);
  table.order('add', -60);
  // 89.6 + 30 − 60 = 59.6, and both orders are listed as they were given.
  expect([table.left(), table.clock().deltas?.map(({ seconds }) => seconds)]).toEqual([59.6, [30, -60]]);

  table.pass(59_599);
  // One millisecond before the end nothing has happened yet, which pins the ending to the exact
  // moment.
  expect([table.clock().running, table.automations]).toEqual([true, []]);
  table.pass(1);
  expect([table.clock(), table.automations]).toMatchObject([
    { running: false, started: true, remainingMs: 0 },
    ['fireworks'],
  ]);
  // An empty clock can't be started; it needs time first. Taking time from it doesn't end it a
  // second time either.
  expect(table.order('start').ok).toBe(false);
  table.order('add', -10);
  expect(table.automations).toHaveLength(1);
  // The streamer brings it back, and it may end again.
  table.order('add', 5);
  table.order('start');
  // Taking more than the 5 seconds left ends the clock at once, and the automation plays for the
  // second time.
  table.order('add', -30);
  expect([table.clock().running, table.automations.length]).toEqual([false, 2]);

  table.order('set', 5400);
  expect([table.left(), table.clock().peakMs]).toEqual([5400, 5_400_000]);
  table.order('reset');
  expect([table.left(), table.clock().started]).toEqual([120, false]);
  for (const wrong of [{ op: 'set' }, { op: 'add' }, { op: 'set', seconds: -1 }, { op: 'stop' }])
    expect(table.ask('/api/timer', wrong)).toEqual({ ok: false, message: 'invalid' });
});

test('after a crash the clock shows what it would have shown, and so does a happy hour', () => {
  const table = play([newTimerRule('likes', { seconds: 2 })], { onEndAutomation: 'fireworks' });
  table.order('start');
  table.order('boost', 600);
  table.like('noa', 99);
  const before = table.clock();
  table.pass(20_000);
  table.restart();
  // `before` includes `endsAt` and `boostUntil`, so the clock ran on through the restart. The list
  // of recent changes is the part that starts empty.
  expect(table.clock()).toMatchObject({ ...before, deltas: [] });
  expect(table.left()).toBe(3580);
  table.like('dan', 1);
  // The 99 likes from before the restart were kept: one more makes 100, worth 2 seconds, doubled
  // by the happy hour.
  expect(table.left()).toBe(3584);
  table.pass(10 * minute);
  expect(table.clock()).toMatchObject({ running: true, boost: 1, boostUntil: 0 });
});

test('an ending that the host has missed by hours is not played on another evening', () => {
  const data = { timer: { ...defaultAppData().timer, onEndAutomation: 'fireworks' } };
  const kept = {
    leftMs: 0,
    started: true,
    startMs: minute,
    peakMs: minute,
    happyEndsAt: 0,
    rest: 0,
    likes: [],
  };
  const missedBy = (ms: number) => {
    // `endsAt` has to lie before the moment at which the table starts, so a throwaway table is
    // asked for that moment first.
    const table = tryGame(timer, { data, saved: { ...kept, endsAt: tryGame(timer).now() - ms } });
    // Lets the game act on what is due without moving the time.
    table.pass(0);
    return [table.state().timer?.running, table.automations];
  };
  // Five seconds late still plays the automation; three hours late only stops the clock.
  expect(missedBy(5000)).toEqual([false, ['fireworks']]);
  expect(missedBy(3 * 60 * minute)).toEqual([false, []]);
});

test('each event is worth what its rules say, to the second, in whatever parts it comes', () => {
  const table = play([
    newTimerRule('coins', { seconds: 1, every: 10 }),
    newTimerRule('gift', { seconds: 10, action: 'remove', gifts: ['rose '] }),
    newTimerRule('likes', { seconds: 2, every: 100 }),
    newTimerRule('donation', { seconds: 60, every: 5 }),
    newTimerRule('chat', { text: '!plus', seconds: 7, cooldown: 60 }),
    newTimerRule('subscribe'),
    newTimerRule('follow', { enabled: false }),
  ]);
  table.order('start');
  // The time stands still during `act`, so the difference is what the events alone have moved.
  const moved = (act: () => unknown) => {
    const before = table.left();
    act();
    return table.left() - before;
  };
  const many = (count: number, act: () => unknown) => () => {
    for (let i = 0; i < count; i++) act();
  };
  expect(moved(() => table.gift('noa', 1, { gift: 'TikTok' }))).toBe(0);
  // The single coin from the line above was kept: 1 + 9 = 10 coins make the first full second.
  expect(moved(many(9, () => table.gift('noa', 1, { gift: 'TikTok' })))).toBe(1);
  // Both rules apply: 4 × 50 coins bring 20 seconds, and four roses take 40. The rule says "rose "
  // and still matches "Rose".
  expect(moved(() => table.gift('noa', 50, { gift: 'Rose', count: 4 }))).toBe(20 - 40);
  expect(moved(many(7, () => table.like('noa', 15)))).toBe(2);
  // 7 × 15 = 105 likes left 5 over. With 295 from another viewer that is 300, so the remainder is
  // shared by all viewers.
  expect(moved(() => table.like('dan', 295))).toBe(6);
  // Donations count in proportion: half of the 5 dollars brings half of the 60 seconds.
  expect(moved(() => table.donate(2.5))).toBe(30);
  expect(moved(() => table.act('subscribe'))).toBe(120);
  expect(table.act('follow')).toBe(false);
  // The command matches despite the capital, the mark on the other side and the extra word. The
  // second message falls within the cooldown, so 7 and not 14.
  expect(moved(many(2, () => table.chat('noa', 'Plus! בבקשה')))).toBe(7);
  expect(moved(() => table.chat('dan', '!plus'))).toBe(7);
  table.pass(minute);
  expect(moved(() => table.chat('noa', '!plus'))).toBe(7);

  const last = table.clock().deltas!;
  // The gift that moved nothing left no entry, so the roses come second, as one entry with the sum
  // of both rules.
  expect(last[1]).toMatchObject({ seconds: -20, trigger: 'gift', gift: 'Rose', user: { name: 'noa' } });
});

test('all time that many add at once is told, and most of it forgotten a moment later', () => {
  const table = play([newTimerRule('follow')]);
  table.order('start');
  const told = () => table.clock().deltas!.map(({ seconds }) => seconds);
  for (let viewer = 0; viewer < 30; viewer++) table.act('follow');
  // All 30 changes of 10 seconds are still listed, as they came at the same moment.
  expect(told().reduce((sum, seconds) => sum + seconds)).toBe(300);
  table.pass(1000);
  table.act('follow');
  // After a second the older ones are trimmed at the next event, down to 12 with the new one.
  expect(told()).toHaveLength(12);
});

test('a combo is one event to the limits of a rule, and counts from where the clock has begun', () => {
  const rule = newTimerRule('coins', { seconds: 1, maxPerEvent: 30, cooldown: 60, minCoins: 5 });
  const table = play([rule]);
  const combo = (count: number, total: number) => {
    const before = table.left();
    table.gift('noa', 5, { count, total, streak: 'lions' });
    return table.left() - before;
  };
  // Sent before the start, so these 20 gifts must not count later, although the running total
  // includes them.
  combo(20, 20);
  table.order('start');
  // Gifts of 5 coins: 2 bring 10 seconds, 3 bring 15, and the last 3 only 5, as the whole combo is
  // held to 30. The cooldown doesn't cut into a running combo.
  expect([combo(2, 22), combo(3, 25), combo(3, 28)]).toEqual([10, 15, 5]);
  // A separate gift from the same viewer does fall under the cooldown.
  expect(table.gift('noa', 5)).toBe(false);
  // The least price looks at one gift: 4 coins are too few, even a hundred times.
  expect(table.gift('dan', 4, { count: 100, total: 100 })).toBe(false);
  expect(table.gift('dan', 5)).toBe(true);
});

test.each([true, false])('what the streamer tries out moves the clock only off air (on air: %s)', onAir => {
  const rules = [newTimerRule('follow', { seconds: 60 }), newTimerRule('likes', { every: 10, seconds: 30 })];
  const table = play(rules, {}, onAir);
  table.order('start');
  const before = table.left();
  const told = () => table.clock().deltas?.map(({ seconds }) => seconds);
  table.like('noa', 9);
  table.act('follow', 'test_viewer');
  table.like('test_viewer', 1);
  table.ask('add', { seconds: -20, viewer: { id: 'test_viewer', name: 'Test' } });
  // Tried-out events are listed in both cases, but only off air do they move the clock: 60 + 30 −
  // 20 = 70.
  expect([told(), table.left() - before]).toEqual([[60, 30, -20], onAir ? 0 : 70]);
  table.like('noa', 1);
  // On air the test like wasn't mixed with the real ones, so this is the tenth and brings 30. Off
  // air the ten were already used up.
  expect(table.left() - before).toBe(onAir ? 30 : 70);
});

test('only added time is multiplied, and only viewers are held by the cap', () => {
  const rules = [
    newTimerRule('follow', { seconds: 10 }),
    newTimerRule('share', { seconds: 10, action: 'remove' }),
  ];
  const table = play(rules, { startMinutes: 10, multiplier: 1.5, happyMultiplier: 3, capMinutes: 11 });
  table.order('start');
  table.act('follow');
  expect([table.left(), table.clock().boost]).toEqual([615, 1.5]);
  table.order('boost', 60);
  table.act('share');
  table.act('follow');
  // 615 − 10 + 45 = 650: the removal stays unmultiplied, while the follow is worth 10 × 1.5 × 3.
  expect([table.left(), table.clock().boost]).toEqual([650, 4.5]);
  table.act('follow');
  // Another 45 would pass the cap of 660, so 10 are added and 10 are told.
  expect([table.left(), table.clock().deltas?.at(-1)?.seconds]).toEqual([660, 10]);
  table.ask('add', { seconds: 60, viewer: { id: 'noa', name: 'Noa' } });
  expect(table.left()).toBe(660);
  table.order('add', 60);
  table.act('follow');
  // The streamer's own order may pass the cap. A viewer then adds nothing, but doesn't pull the
  // clock back to 660 either.
  expect(table.left()).toBe(720);
});

test('events count from the first start on, while it is paused only if the streamer wants it, and never after the end', () => {
  const table = play([newTimerRule('follow')], { startMinutes: 1 });
  expect(table.act('follow')).toBe(false);
  table.order('start');
  table.order('pause');
  // Counting while paused is on by default; the next step turns it off.
  expect(table.act('follow')).toBe(true);
  table.configure({ countWhilePaused: false });
  expect(table.act('follow')).toBe(false);
  table.order('start');
  table.pass(2 * minute);
  expect([table.act('follow'), table.left()]).toEqual([false, 0]);
});

test('who gave time just before the end has saved the clock, though the computer stood still until after it', () => {
  const table = play([{ ...newTimerRule('follow'), seconds: 30 }], { startMinutes: 1 });
  table.order('start');
  table.pass(minute - 1000);
  table.sleep(5000);
  // The end was due 4 seconds ago, yet the follow counts and its 30 seconds are there in full.
  expect([table.act('follow'), table.left()]).toEqual([true, 30]);
});

test('another start time holds at once for a clock that nobody has touched', () => {
  const table = play([]);
  table.configure({ startMinutes: 90 });
  expect(table.left()).toBe(5400);
  table.order('add', 60);
  table.configure({ startMinutes: 30 });
  // 5400 + 60: once the streamer has changed the time, a new start time leaves it alone, even
  // though the clock never ran.
  expect(table.left()).toBe(5460);
});
