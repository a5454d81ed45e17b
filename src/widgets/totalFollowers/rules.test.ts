/*
 * Pins down the follower arithmetic with tables of counts: the next milestone, the tier and level,
 * and the share of the way. Many rows sit at a power of ten or just below it, where the digit
 * count changes.
 */
import { expect, test } from 'vitest';
import { followerLevel, milestoneProgress, nextMilestone } from './rules';

// A step from 1 up is rounded and then used: 250.4 becomes 250, 1100 holds four whole steps, and
// the fifth ends at 1250. A step of 0.5 counts as none, just like 0.
test.each([
  [6803, 0, 7000, 1000],
  [7000, 0, 8000, 1000],
  [0, 0, 10, 10],
  [9, 0, 10, 10],
  [95, 0, 100, 10],
  // Where a logarithm comes out a hair too low.
  [1000, 0, 2000, 1000],
  [1_000_000, 0, 2_000_000, 1_000_000],
  [99_999, 0, 100_000, 10_000],
  [-5, 0, 10, 10],
  [Number.NaN, 0, 10, 10],
  [1100, 250.4, 1250, 250],
  [6803, 0.5, 7000, 1000],
])('after %s followers, %s apart, comes %s', (count, step, target, apart) => {
  expect(nextMilestone(count, step)).toEqual({ target, step: apart });
});

// 6803 has three digits after the first, so its level is 9 * (3 - 1) + 6 + 1 = 25. Below 1000 the
// tier stays bronze, and from a million up it stays diamond.
test.each([
  [0, 'bronze', 1, 0, 10],
  [9, 'bronze', 1, 0, 10],
  [10, 'bronze', 2, 10, 20],
  [99, 'bronze', 10, 90, 100],
  [100, 'bronze', 11, 100, 200],
  [999, 'bronze', 19, 900, 1000],
  [1000, 'silver', 20, 1000, 2000],
  [6803, 'silver', 25, 6000, 7000],
  [10_000, 'gold', 29, 10_000, 20_000],
  [100_000, 'platinum', 38, 100_000, 200_000],
  [45_000_000, 'diamond', 59, 40_000_000, 50_000_000],
])('%s followers are %s, level %s', (count, tier, level, from, target) => {
  expect(followerLevel(count)).toEqual({ tier, level, from, target });
});

// From 6000 to 7000, 6803 has come 80.3%; the division leaves a float, hence the loose comparison.
// A count right on a milestone belongs to the next stretch.
test('the way to the next milestone', () => {
  expect(milestoneProgress(6803, nextMilestone(6803))).toBeCloseTo(80.3);
  expect(milestoneProgress(7000, nextMilestone(7000))).toBe(0);
});
