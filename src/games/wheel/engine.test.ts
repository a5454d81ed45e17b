/*
 * Plays the engine at a simulated table, through requests, chat, gifts, changed settings, stops
 * and restarts. playWheel sends the rules as a page would and adds readers for the spin and the
 * kept rules; the tests then move the clock and look at spins, points and automations. Under the
 * default rules a spin turns for 6000 ms and shows its result for another 3800, so the next in
 * line begins after 9800. Many of the numbers below come from these two spans.
 */
import { expect, test } from 'vitest';
import { defaultAppData } from '@/core/model/data/defaultAppData';
import { type TableOptions, tryGame } from '@/core/model/games/tryGame';
import wheel from './engine';
import { plainSlice, type WheelExtras, type WheelState, wheelExtrasDefaults } from './rules';

const segments = ['שיר', 'ריקוד', 'כלום'];
const config = { segments, command: '!spin', minCoins: 100 };

/** A wheel with these rules, which always stops on its last option unless the draws say otherwise. */
function playWheel(rules: Partial<WheelExtras> = {}, options: TableOptions = {}) {
  // The options come last, so a test can replace the data or the draws set here.
  const table = tryGame(wheel, { data: { wheel: config }, draws: [0.99], ...options });
  const extras = { ...wheelExtrasDefaults, ...rules };
  expect(table.ask('/api/games/arena/wheel', extras)).toEqual({ ok: true });
  return {
    ...table,
    extras,
    spin: () => table.state().wheel as WheelState | null,
    // What the arena's state reports as the wheel's rules, after the engine has filled in or moved
    // anything.
    kept: () => table.state().arena?.config?.wheel,
  };
}

test('10,000 spins follow the weights', () => {
  // They add up to 4, so the shares are 0.25, 0, 0.625 and 0.125. The second option also shows
  // that a weight of 0 keeps a slice from coming up.
  const weights = [1, 0, 2.5, 0.5];
  const table = playWheel(
    { slices: weights.map(weight => ({ ...plainSlice, weight })) },
    { data: { wheel: { ...config, segments: ['a', 'b', 'c', 'd'] } }, draws: undefined },
  );
  const counts = weights.map(() => 0);
  const ids = new Set<number>();
  const begin = process.cpuUsage();
  for (let i = 0; i < 10_000; i++) {
    table.ask('/api/wheel/spin');
    const { id, resultIndex } = table.spin()!;
    ids.add(id);
    counts[resultIndex]!++;
    // Longer than the 9800 ms of a spin, so the next order begins at once. If it had to wait, the
    // same spin would be read and counted twice.
    table.pass(10_000);
  }
  // In microseconds of work: a busy computer makes nothing slower.
  expect(process.cpuUsage(begin).user).toBeLessThan(1_000_000);
  expect(ids.size).toBe(10_000);
  // Four standard deviations around what the weights promise.
  weights.forEach((weight, index) => {
    const share = weight / 4;
    // For the first option this is 4 * sqrt(10,000 * 0.25 * 0.75), about 173 around the expected
    // 2500. For a weight of 0 it is 0, so a single hit fails.
    const play = 4 * Math.sqrt(10_000 * share * (1 - share));
    expect(Math.abs(counts[index]! - 10_000 * share)).toBeLessThanOrEqual(play);
  });
});

test('a bet leaves the account at once, and what it wins comes when the wheel stops', () => {
  const slices = [plainSlice, plainSlice, { ...plainSlice, payout: 1.13, action: 'confetti' }];
  const table = playWheel({ betOn: true, slices }, { points: { noa: 100, dan: 100 } });
  expect(table.chat('noa', 'SPIN! 100')).toBe(true);
  // In floating point 1.13 * 100 comes out just below 113, so merely cutting off the fraction
  // would pay 112.
  expect(table.spin()).toMatchObject({ by: 'noa', bet: 100, won: 113, resultIndex: 2, queued: 0 });
  expect(table.pointsOf('noa')).toBe(0);
  // The rules of the spin are those under which it began.
  table.ask('/api/games/arena/wheel', { ...table.extras, slices: [] });
  expect(table.chat('dan', '!spin 40')).toBe(true);
  // Dan has to wait, yet his 40 points are gone already.
  expect([table.spin()?.queued, table.pointsOf('dan')]).toEqual([1, 60]);

  // One millisecond before the wheel stops there is neither a payment nor an automation; both come
  // with the next one.
  table.pass(5999);
  expect([table.pointsOf('noa'), table.automations]).toEqual([0, []]);
  table.pass(1);
  expect([table.pointsOf('noa'), table.automations]).toEqual([113, ['confetti noa']]);

  table.pass(3799);
  expect(table.spin()?.by).toBe('noa');
  table.pass(1);
  // This spin begins after the slices were emptied, so it pays nothing: dan stays at 60, and no
  // stake is left open.
  expect(table.spin()).toMatchObject({ by: 'dan', bet: 40, won: 0, queued: 0 });
  table.pass(60_000);
  expect([table.pointsOf('dan'), table.staked()]).toEqual([60, 0]);
});

test('a large bet is read as the overlays write it', () => {
  const table = playWheel({ betOn: true }, { points: { noa: 1500 } });
  expect(table.chat('noa', '!spin 1,000!')).toBe(true);
  expect([table.spin()?.bet, table.pointsOf('noa')]).toEqual([1000, 500]);
});

test('whatever was at stake comes back when the host ends in the middle', () => {
  const table = playWheel({ betOn: true }, { points: { noa: 100 } });
  table.chat('noa', '!spin 50');
  table.chat('noa', '!spin 30');
  // Both stakes are out, that of the turning spin and that of the waiting one: 100 - 50 - 30.
  expect(table.pointsOf('noa')).toBe(20);
  table.restart();
  expect([table.pointsOf('noa'), table.spin()]).toEqual([100, null]);
  expect(table.kept()).toEqual(table.extras);
  // Time passes once more to show that the returned spins neither play on nor pay a second time.
  table.pass(60_000);
  expect(table.pointsOf('noa')).toBe(100);
});

test('who has sent a gift for a spin gets it after a crash, too', () => {
  const table = playWheel({ betOn: true }, { points: { noa: 100 } });
  table.gift('dan', 100);
  table.chat('noa', '!spin 50');
  table.gift('gal', 100);
  table.pass(5000);
  table.restart();
  // It has a second left to turn.
  expect(table.spin()).toMatchObject({ by: 'dan', queued: 1 });
  // The waiting bet was dropped and its 50 points returned, while the gifts of dan and gal kept
  // their places.
  expect(table.pointsOf('noa')).toBe(100);
  const before = table.spin()!;
  table.sleep(60_000);
  table.restart();
  // The host was away past the moment of stopping, so the spin turns anew from the start. Its
  // result stays what was drawn before; the id is a new one.
  expect(table.spin()).toMatchObject({ by: 'dan', resultIndex: before.resultIndex, startedAt: table.now() });
  expect(table.spin()!.id).not.toBe(before.id);
  table.pass(9800);
  expect(table.spin()).toMatchObject({ by: 'gal', queued: 0 });

  table.pass(6000);
  table.chat('noa', '!spin 50');
  table.gift('dan', 100);
  table.pass(3800);
  // 6000 and 3800 ms make up gal's whole spin, so the bet is now the one that turns, with dan's
  // gift behind it.
  expect(table.spin()).toMatchObject({ by: 'noa', bet: 50 });
  table.restart();
  // Even a turning spin is given up when it has a stake, and the gift moves up.
  expect(table.spin()).toMatchObject({ by: 'dan', bet: 0, queued: 0 });
  table.sleep(24 * 3_600_000);
  table.restart();
  // After a whole day away, the spin that was left is not taken up again.
  expect(table.spin()).toBeNull();
});

test('whoever stops everything has ordered no more spins, and viewers have theirs', () => {
  const slices = segments.map(() => ({ ...plainSlice, payout: 2, action: 'confetti' }));
  const table = playWheel({ betOn: true, slices }, { points: { noa: 100 } });
  table.ask('spin');
  table.ask('spin');
  table.chat('noa', '!spin 50');
  table.chat('test_viewer', '!spin');
  table.gift('dan', 100);
  table.ask('spin');
  // The first order turns; the five behind it are the streamer's second, noa's bet, the test
  // viewer, dan's gift and the streamer's third.
  expect(table.spin()?.queued).toBe(5);
  table.stopPlays();
  // The turning spin goes on, by '' because it is the streamer's. Of those waiting, noa and dan
  // remain.
  expect([table.spin()?.by, table.spin()?.queued]).toEqual(['', 2]);
  const played = () => table.automations.filter(Boolean);
  table.pass(9800);
  expect([table.spin()?.by, played()]).toEqual(['noa', []]);
  table.pass(60_000);
  expect([table.spin()?.by, played()]).toEqual(['dan', ['confetti noa', 'confetti dan']]);
  // The bet of 50 at payout 2 brings 100: 100 - 50 + 100.
  expect([table.pointsOf('noa'), table.staked()]).toEqual([150, 0]);
});

test('a clock that is set back holds up neither the winnings nor the next spin', () => {
  const slices = segments.map(() => ({ ...plainSlice, payout: 2 }));
  const table = playWheel({ betOn: true, slices }, { points: { noa: 100 } });
  // The clock jumps while the wheel turns, just as it stops, and long after the spin is over.
  for (const pause of [2000, 6000, 600_000]) {
    const before = table.pointsOf('noa');
    table.chat('noa', '!spin 50');
    // Were the previous spin still held to be under way after the jump, this one would have to
    // wait.
    expect(table.spin()?.queued).toBe(0);
    table.pass(pause);
    table.setBack(3_600_000);
    // Fills up the 9800 ms of the spin; after the longest pause nothing is left to pass.
    table.pass(9800 - Math.min(pause, 9800));
    expect(table.pointsOf('noa')).toBe(before + 50);
  }
});

test.each([
  ['!spin', { betOn: true }, 0],
  ['!spin בבקשה', { betOn: true }, 0],
  ['!spin 50', {}, 0],
  ['!spin 50 נקודות', { betOn: true }, 50],
  ['!spin 9', { betOn: true }, null],
  ['!spin 81', { betOn: true, betMax: 80 }, null],
  ['!spin 101', { betOn: true }, null],
  ['!spin 50.5', { betOn: true }, null],
  ['!spin -50', { betOn: true }, null],
  ['spin', { betOn: true }, null],
])('the chat message "%s" with %j stakes %s', (text, rules, bet) => {
  const table = playWheel(rules, { points: { noa: 100 } });
  // A bet of null means that the message starts no spin, 0 that it spins for free. 9 and 81 lie
  // outside the allowed bets, and 101 is more than noa has.
  expect(table.chat('noa', text)).toBe(bet !== null);
  expect(table.spin()?.bet ?? null).toBe(bet);
  expect(table.pointsOf('noa')).toBe(100 - (bet ?? 0));
});

test('without points there are no bets, and without a command no chat spins', () => {
  const table = playWheel({ betOn: true }, { points: { noa: 100 } });
  table.change({ points: { ...defaultAppData().points, enabled: false } });
  expect(table.chat('noa', '!spin 50')).toBe(false);
  table.change({ wheel: { ...config, command: '' } });
  expect(table.chat('noa', '!spin')).toBe(false);
  // An empty command must not match an empty message either.
  expect(table.chat('noa', '')).toBe(false);
});

test('a gift spins once it is worth enough, however it grows', () => {
  const table = playWheel();
  expect(table.gift('noa', 99)).toBe(false);
  const grow = (count: number, total: number) => table.gift('noa', 30, { count, total });
  // At 30 coins apiece the streak is worth 90, then 120, then 270. It spins when it passes 100,
  // and not again as it grows.
  expect([grow(3, 3), grow(1, 4), grow(5, 9)]).toEqual([false, true, false]);
  table.change({ wheel: { ...config, minCoins: 0 } });
  // A minimum of 0 turns spinning by gifts off, rather than letting any gift spin.
  expect(table.gift('dan', 30_000)).toBe(false);
});

test('who finds the line full is sent away, and nothing is taken', () => {
  const table = playWheel({ betOn: true, queueMax: 1 }, { points: { noa: 100 } });
  expect(table.ask('spin', { viewer: { id: 'dan', name: 'Dan' } })).toEqual({ ok: true });
  expect(table.spin()?.by).toBe('Dan');
  expect(table.ask('/api/wheel/spin')).toEqual({ ok: true });
  expect(table.ask('/api/wheel/spin')).toMatchObject({ ok: false, message: expect.stringContaining('התור') });
  // Room is checked before the stake is taken, so a refused bet costs nothing.
  expect([table.chat('noa', '!spin 50'), table.pointsOf('noa')]).toEqual([false, 100]);

  // Nobody waits for a turning wheel, but one may be next while it shows its result.
  const impatient = playWheel({ queueMax: 0 });
  impatient.ask('/api/wheel/spin');
  expect(impatient.ask('/api/wheel/spin').ok).toBe(false);
  impatient.pass(6000);
  // At 6000 ms the result is still shown: the first order may wait for its end, the second finds
  // that place taken.
  expect([impatient.ask('/api/wheel/spin').ok, impatient.ask('/api/wheel/spin').ok]).toEqual([true, false]);
});

test('whoever writes the command again and again takes no places from others', () => {
  const table = playWheel({ queueMax: 2 });
  // The first spin turns and two may wait. The repeated orders of noa and dan are refused, which
  // leaves the second place to omer.
  const spins = ['noa', 'noa', 'dan', 'dan', 'omer'].map(viewer => table.chat(viewer, '!spin'));
  expect(spins).toEqual([true, false, true, false, true]);
  // A gift is paid for.
  table.pass(9800);
  // Dan's own spin is turning by now, and his gift is accepted all the same.
  expect([table.gift('dan', 100), table.spin()?.by]).toEqual([true, 'dan']);
  table.pass(60_000);
  expect(table.chat('noa', '!spin')).toBe(true);
});

test('rules come back as they were sent, and out of bounds they are refused', () => {
  const table = playWheel();
  const sent = { queueMax: 0, slices: [{ payout: 2, weight: 0.5, color: '#FFaa00', action: 'gone' }] };
  table.ask('/api/games/arena/wheel', sent);
  // Takes out the two rules that were sent, so that the defaults spread behind them can't
  // overwrite them.
  const { slices, queueMax, ...defaults } = wheelExtrasDefaults;
  // Comparing the JSON texts also checks the order of the keys, which toEqual would ignore.
  expect(JSON.stringify(table.kept())).toBe(JSON.stringify({ ...sent, ...defaults }));
  for (const wrong of [{ spinSeconds: 2 }, { betMin: 1.5 }, { slices: [{ color: 'red' }] }, { queueMax: 21 }])
    expect(table.ask('/api/games/arena/wheel', wrong)).toEqual({ ok: false, message: 'invalid' });
});

test('until the slices of changed options arrive, every option keeps its own', () => {
  const slice = (weight: number) => ({ ...plainSlice, weight });
  const table = playWheel({ slices: [slice(1), slice(2), slice(3)] });
  // The changes build on one another: each call starts from the options and slices that the one
  // before it left.
  const weightsWith = (...options: string[]) => {
    table.change({ wheel: { ...config, segments: options } });
    return table.kept()?.slices.map(({ weight }) => weight);
  };
  expect(weightsWith('כלום', 'שיר', 'ריקוד')).toEqual([3, 1, 2]);
  // No old option has the changed text, so it gets the slice that no other option claims, the one
  // from its own place.
  expect(weightsWith('כלום', 'שיר!', 'ריקוד')).toEqual([3, 1, 2]);
  expect(weightsWith('כלום', 'ריקוד')).toEqual([3, 2]);
  // Of two options with the same text just one gets the weight 3; a slice is not handed out twice.
  expect(weightsWith('ריקוד', 'כלום', 'כלום')).toEqual([2, 3, 1]);
});
