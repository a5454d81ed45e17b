/*
 * Checks which floors the lift passes and which rises are celebrated.
 */
import { expect, test } from 'vitest';
import { isCelebrated, reelFloors } from './rules';

// Six levels are still shown in full, nine are shortened, and a fall shows just the new level.
test.each([
  [3, 12, [3, 9, 10, 11, 12]],
  [6, 12, [6, 7, 8, 9, 10, 11, 12]],
  [11, 12, [11, 12]],
  [5, 5, [5]],
  [9, 5, [5]],
])('from %i to %i the lift passes %j', (from, to, floors) => {
  expect(reelFloors(from, to)).toEqual(floors);
});

// The least level itself counts, and a test passes even below it.
test('a rise is celebrated from the least level on, and a test always', () => {
  const shows = (to: number, test = false) => isCelebrated({ to, test }, { minLevel: 10 });
  expect([shows(9), shows(10), shows(2, true)]).toEqual([false, true, true]);
});
