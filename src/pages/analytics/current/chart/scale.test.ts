/*
 * Pins the steps of both axes and the shortened labels, with inputs on either side of the points
 * where a step or a unit changes.
 */
import { expect, test } from 'vitest';
import { axisLabel, timeTicks, valueTicks } from './scale';

test('marks round values and times', () => {
  expect([0, 3, 10, 1234].map(valueTicks)).toEqual([
    [0, 1, 2, 3, 4],
    [0, 1, 2, 3, 4],
    [0, 5, 10],
    [0, 500, 1000, 1500],
  ]);
  const minute = 60_000;
  const midnight = new Date(1970, 0, 1).getTime();
  // Starting half a minute past local midnight shows that the first mark is rounded up. A width of
  // 530 allows floor(530 / 110) = 4 steps, so 20 minutes get marks 5 apart.
  const steps = (minutes: number, from = midnight + 30_000) => {
    const [first, second] = timeTicks(from, from + minutes * minute, 530);
    return [(first! - midnight) / minute, (second! - first!) / minute];
  };
  expect([steps(20), steps(360), steps(1800), steps(6600)]).toEqual([
    [5, 5],
    [120, 120],
    [480, 480],
    [2880, 2880],
  ]);
  expect([999, 9500, 10_400, 1_000_000, 2_340_000].map(axisLabel)).toEqual([
    '999',
    '9,500',
    '10K',
    '1M',
    '2.3M',
  ]);
});
