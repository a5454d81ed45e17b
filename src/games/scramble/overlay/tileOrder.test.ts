/*
 * Checks which tile lands at each place of the answer, with repeated letters and with a letter no
 * tile has.
 */
import { expect, test } from 'vitest';
import { scrambleTileOrder } from './tileOrder';

test.each([
  ['natpel', 'planet', [3, 5, 1, 0, 4, 2]],
  ['פודניל', 'דולפינ', [2, 1, 5, 0, 4, 3]],
  ['aabb', 'abab', [0, 2, 1, 3]],
  ['abc', 'xbc', [0, 1, 2]],
])('the tiles %s land as %s', (tiles, answer, order) => {
  expect(scrambleTileOrder([...tiles], [...answer])).toEqual(order);
});
