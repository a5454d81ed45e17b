/*
 * Checks the rules of a round as plain functions, with times and fractions given by hand, so every
 * result can be worked out on paper. Rounds are passed from call to call, and a refused grab must
 * return the very same object. The last tests cover the ranking, the places of the coins and the
 * reading of settings.
 */
import { expect, test } from 'vitest';
import { lootSpots } from './layout';
import {
  advanceLootRound,
  grabLootCoin,
  idleLootRound,
  type LootGrab,
  lootRules,
  startLootRound,
  topLootGrabbers,
} from './rules';

/**
 * Starts at 1000 ms, so the usual round ends at 46,000. The seed of -1 shows the turn to unsigned
 * 32 bits: 4,294,967,295.
 */
const start = (coins: number, durationMs = 45_000, round = idleLootRound, now = 1000) =>
  startLootRound(round, { now, coins, durationMs, seed: -1, command: '!grab' });
const noa = { id: 'noa', name: 'Noa', avatar: '' };

test('a round has 1 to 60 coins and takes at least five seconds', () => {
  expect([0, 0.5, 7.9, 100].map(coins => start(coins).coins)).toEqual([1, 1, 7, 60]);
  expect([start(5, 100).endsAt, start(5).seed]).toEqual([6000, 4_294_967_295]);
});

test('more coins give more time only when little is left', () => {
  const round = start(50);
  // Half a duration from 2000 is 24,500, before the end at 46,000, so the end stays.
  const early = start(5, 45_000, round, 2000);
  expect([early.coins, early.endsAt]).toEqual([55, round.endsAt]);
  // At 41,000 half a duration reaches 63,500, which is 17,500 past the old end. 50 + 50 coins are
  // cut to 60.
  const late = start(50, 45_000, round, round.endsAt - 5000);
  expect([late.coins, late.endsAt, late.round]).toEqual([60, round.endsAt + 17_500, 1]);
  // The end itself is already outside the round, so this begins the second one.
  expect(start(3, 45_000, round, round.endsAt)).toMatchObject({ round: 2, coins: 3, grabs: [] });
});

test('the fraction picks among the coins that are left, and the last one ends the round', () => {
  const one = grabLootCoin(start(3), noa, 2000, 3, 0.5);
  // Coins 0 and 2 are left; even a fraction of 1 must pick the last of them and not run past the
  // list.
  const two = grabLootCoin(one, noa, 3000, 3, 1);
  expect(two.grabs.map(({ coin }) => coin)).toEqual([1, 2]);
  expect(grabLootCoin(two, noa, 3500, 2, 0)).toBe(two);
  const last = grabLootCoin(two, noa, 4000, 3, 0);
  expect(last).toMatchObject({ phase: 'done', doneAt: 4000 });
  expect(grabLootCoin(two, noa, two.endsAt, 3, 0)).toBe(two);
  // `doneAt` is the planned end and not the time of the late call, so results don't stay longer
  // after a delay.
  expect(advanceLootRound(two, two.endsAt + 8999)).toMatchObject({ phase: 'done', doneAt: two.endsAt });
  expect(advanceLootRound(two, two.endsAt + 9000).phase).toBe('idle');
});

test('who had as many coins first stands above', () => {
  // Each index serves as the time: `b` has two coins at 2, `a` only at 3, so `b` leads. The names
  // show that a viewer's latest grab supplies the name.
  const grabs = ['a', 'b', 'b', 'a', 'c'].map(
    (id, at): LootGrab => ({ coin: at, at, user: { id, name: `${id}${at}`, avatar: '' } }),
  );
  expect(topLootGrabbers(grabs, 2).map(({ user, coins }) => [user.name, coins])).toEqual([
    ['b2', 2],
    ['a3', 2],
  ]);
});

test('coins lie alike on every page, also those that come later', () => {
  expect(lootSpots(7, 12)).toEqual(lootSpots(7, 12));
  const place = ({ x, depth }: { x: number; depth: number }) => [x, depth];
  // Only place is compared, because `delay` depends on the number of coins. Each coin takes the
  // same number of draws, so later coins don't shift earlier ones.
  expect(lootSpots(7, 30).slice(0, 12).map(place)).toEqual(lootSpots(7, 12).map(place));
});

test('unusable settings give the usual round', () => {
  const usual = { command: '!grab', coinCount: 12, limit: 1, durationMs: 45_000, minCoins: 100 };
  expect(lootRules({})).toEqual(usual);
  expect(lootRules({ command: '  ', coinCount: 'x', minCoins: null })).toEqual(usual);
  expect(
    lootRules({ command: ' !go ', coinCount: 99, limitPerViewer: 0, duration: 1, dropOn: 'manual' }),
  ).toEqual({
    ...{ command: '!go', coinCount: 60, limit: 1, durationMs: 10_000, minCoins: null },
  });
});
