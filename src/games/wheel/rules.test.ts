/*
 * Pins down the wheel's arithmetic: odds, average return, label size and ink.
 */
import { expect, test } from 'vitest';
import { expectedReturn, oddsPercents, wheelLabelSize } from './rules';
import { sliceInk } from './themes';

test('the odds shown are those of the draw', () => {
  expect(oddsPercents([1, 3, 0])).toEqual([25, 75, 0]);
  expect(oddsPercents([0, 0])).toEqual([50, 50]);
  expect(oddsPercents([])).toEqual([]);
  expect(expectedReturn([1, 1, 1, 1, 1, 1], [0, 0, 1, 2, 0, 3])).toBeCloseTo(1, 9);
  expect(expectedReturn([3, 1], [1])).toBe(0.75);
});

test('a label is as large as its slice and its text allow', () => {
  // For VIP the cap of 6 wins, then 100 / 20 = 5. Crowns count as one character each: 35 / 0.55 /
  // 18 gives 3.54.
  expect([wheelLabelSize('VIP', 6), wheelLabelSize('VIP', 20), wheelLabelSize('👑'.repeat(18), 6)]).toEqual([
    6, 5, 3.54,
  ]);
});

// #c79a2a comes to about 0.607, just under the limit of 0.62.
test.each([
  ['#ffc145', '#1c1020'],
  ['#ffffff', '#1c1020'],
  ['#9e1328', '#ffffff'],
  ['#c79a2a', '#ffffff'],
  ['gold', '#ffffff'],
])('on %s one reads %s', (color, ink) => {
  expect(sliceInk(color)).toBe(ink);
});
