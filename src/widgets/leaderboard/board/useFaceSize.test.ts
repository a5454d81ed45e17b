/*
 * Checks that faces above the usual 1.9 times the letters grow only as far as the box allows, and
 * never drop below that usual size for lack of room. On the podium three places get 345 / 7.5 = 46
 * from the width.
 */
import { expect, test } from 'vitest';
import { faceSize } from './useFaceSize';

const list = { id: 'hearts', layout: 'list' } as const;
const stand = { id: 'podium-glow', layout: 'podium' } as const;
const usual = { width: 165, height: 154 };
const large = { width: 345, height: 600 };

test.each([
  ['smaller than usual', list, 12, 5, usual, 12],
  ['as usual, where there is no room for more', list, 60, 5, usual, 20.9],
  ['as large as was chosen, where there is', list, 60, 5, large, 60],
  ['as large as ten rows allow', list, 60, 10, large, 48],
  ['on a stand as usual', stand, 60, 5, usual, 20.9],
  ['on a stand as wide as the box allows', stand, 60, 3, large, 46],
] as const)('pictures are %s', (_, design, avatarSize, places, box, size) => {
  expect(faceSize(design, { fontSize: 11, avatarSize, spacing: 4 }, places, box)).toBeCloseTo(size, 0);
});
