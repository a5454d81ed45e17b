/*
 * Pins down the pure rules of the streak: tiers and progress, the ring beyond the last tier,
 * milestones, and which streak is picked. Nothing is rendered, so thresholds, colours and key
 * formats can be checked as plain values. A change to the tables in tiers.ts or to the ring
 * constants in rules.ts has to be matched here.
 */
import { expect, test } from 'vitest';
import { bestStreak, ringStreakModel, runningStreak, streakMilestone } from './rules';
import { nextStreakTier, streakProgress, streakRingColors, streakTier, streakTierLabels } from './tiers';

test('how far a streak has come, by its gifts and by its worth', () => {
  // Gathers label, rounded progress and next threshold, so one line checks a value against all
  // three functions.
  const at = (value: number, by: 'count' | 'coins') => [
    streakTierLabels[streakTier(value, by)],
    Number(streakProgress(value, by).toFixed(2)),
    nextStreakTier(value, by),
  ];
  expect(at(9, 'count')).toEqual(['C', 0.9, 10]);
  // A threshold belongs to the tier it opens: 10 is already B, and progress starts again at 0.
  expect(at(10, 'count')).toEqual(['B', 0, 30]);
  expect(at(5000, 'count')).toEqual(['SSS', 1, null]);
  expect(at(40, 'coins')).toEqual(['C', 0.8, 50]);
  // Tier A runs from 200 to 500 coins, so 400 is 200 / 300 of the way, rounded to 0.67.
  expect(at(400, 'coins')).toEqual(['A', 0.67, 500]);
});

test('the ring goes on beyond the last tier', () => {
  // 1234 gifts lie 1034 beyond the last tier's start at 200: ten full rounds of 100 give the
  // stars, and the 34 left over give the fill. All three later colours are reached, so the colour
  // is 5 + 3 = 8.
  const far = { tier: 5, stars: 10, heat: 5, color: 8, crown: true };
  expect(ringStreakModel(1234, 'count')).toMatchObject({ ...far, fill: expect.closeTo(0.34) });
  // 25 coins count as one gift, so this worth must give the same ring.
  expect(ringStreakModel(1234 * 25, 'coins')).toMatchObject({ ...far, fill: expect.closeTo(0.34) });
  expect(ringStreakModel(20, 'count')).toEqual({
    tier: 1,
    stars: 0,
    fill: 0.5,
    heat: 1,
    color: 1,
    crown: false,
  });
  // Index 5 is still the colour of the last tier; an index past the end stays at the last colour.
  expect([5, 6, 7, 8, 99].map(index => streakRingColors(index).main)).toEqual([
    '#ff2d55',
    '#ff3dd6',
    '#22d8ff',
    '#ffc21a',
    '#ffc21a',
  ]);
  expect(streakMilestone(999, 1001, 'count')).toBe('×1,000!');
  // Both values lie in the fourth step of 250, so no round number is passed.
  expect(streakMilestone(1001, 1249, 'count')).toBeNull();
  // 6250 coins are 250 units, the first milestone; the stamp turns them back into coins.
  expect(streakMilestone(0, 6250, 'coins')).toBe('6,250 🪙!');
});

test('the first streak that is long enough runs; the best one may come from an older host', () => {
  const user = { id: 'noa', name: 'Noa', avatar: '' };
  const combo = (key: string, count: number) => ({
    key,
    user,
    gift: 'Rose',
    image: '',
    count,
    unitCoins: 1,
    startedAt: 7,
    done: false,
  });
  const state = { combos: [combo('a', 2), combo('b', 3)], best: null };
  // The first combo is too short and is skipped; the key joins the combo's key with its start
  // time.
  expect(runningStreak(state, 3)).toMatchObject({ key: 'b 7', count: 3, best: false });
  expect(runningStreak(state, 4)).toBeNull();
  // A count of 0 must not be divided by, so the coins of one gift come out as 0.
  const old = { user, gift: 'Rose', image: '', count: 0, coins: 50 };
  expect(bestStreak(state, old)).toMatchObject({ key: 'best-legacy', unitCoins: 0, done: true });
  // When the state has a best streak, the stored record is ignored.
  expect(bestStreak({ combos: [], best: combo('c', 9) }, old)).toMatchObject({ key: 'best-c', count: 9 });
  expect(bestStreak(undefined, null)).toBeNull();
});
