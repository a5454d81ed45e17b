/*
 * Checks how letters, pictures and gaps share the box of a board, and when a grandstand splits
 * into tiers. `usual` is a small box and `large` a roomy one, both in frame units. Sizes are
 * compared to within half a unit.
 */
import { expect, test } from 'vitest';
import { boardSizes, hasTiers } from './useBoardSizes';

const list = { id: 'hearts', layout: 'list' } as const;
const stand = { id: 'podium-glow', layout: 'podium' } as const;
const usual = { width: 165, height: 154 };
const large = { width: 345, height: 600 };

// For ten rows in the large box, 600 less 3.3 × 11 for the top leaves 563.7. That is 56.4 a row,
// and less the 8.4 around each face it gives 48.
test.each([
  ['smaller than usual', list, 12, 5, usual, 12],
  ['as usual, where there is no room for more', list, 60, 5, usual, 20.9],
  ['as large as was chosen, where there is', list, 60, 5, large, 60],
  ['as large as ten rows allow', list, 60, 10, large, 48],
  ['on a stand as usual', stand, 60, 5, usual, 20.9],
  ['on a stand as wide as the box allows', stand, 60, 3, large, 46],
] as const)('pictures are %s', (_, design, avatarSize, places, box, size) => {
  const chosen = { fontSize: 11, avatarSize, spacing: 4 };
  expect(boardSizes(design, chosen, places, 160, box).avatarSize).toBeCloseTo(size, 0);
});

// Three rows with letters of 30 need a width of 450, so 345 shrinks them to 23. In the small box
// the share stops at 11 / 30, which keeps them at 11.
test.each([
  ['as chosen, where there is room', 22, 3, large, 22],
  ['as large as the width allows', 30, 3, large, 23],
  ['as large as ten rows allow', 30, 10, large, 22],
  ['as usual in a small box', 30, 5, usual, 11],
  ['never larger than chosen', 8, 3, large, 8],
] as const)('letters are %s', (_, fontSize, places, box, size) => {
  const chosen = { fontSize, avatarSize: 1.9 * fontSize, spacing: 4 };
  const sizes = boardSizes(list, chosen, places, 15 * fontSize, box);
  expect(sizes.fontSize).toBeCloseTo(size, 0);
  expect(sizes.avatarSize / sizes.fontSize).toBeCloseTo(1.9);
});

test('rows of a full board come closer, and their pictures get smaller, before its letters do', () => {
  const chosen = { fontSize: 11, avatarSize: 20.9, spacing: 4 };
  expect(boardSizes(list, chosen, 5, 160, usual)).toEqual(chosen);
  // With the gap cut from 4 to 1, ten rows leave 13.6 for a face, just above the floor of 1.2 × 11
  // = 13.2.
  expect(boardSizes(list, chosen, 10, 160, usual)).toEqual({
    fontSize: 11,
    avatarSize: expect.closeTo(13.6, 0),
    spacing: 1,
  });
});

test.each([
  ['a new board', 5, usual, true],
  ['a wide one', 5, { width: 300, height: 300 }, false],
  ['a low one', 5, { width: 165, height: 80 }, false],
  ['one whose other places need the height', 10, usual, false],
] as const)('the last two of a grandstand stand below the others on %s or not', (_, places, box, tiers) => {
  const chosen = { fontSize: 11, avatarSize: 20.9, spacing: 4 };
  expect(hasTiers({ id: 'grandstand', layout: 'grandstand' }, chosen, places, box)).toBe(tiers);
});
