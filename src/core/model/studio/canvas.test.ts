/*
 * Checks the geometry of the studio, in percent of the canvas: storing and scaling rectangles,
 * snapping, resizing, aligning, distributing and fitting a view. Most cases are small tables whose
 * numbers can be worked out by hand. Results go through `clampRect` where the stored form matters,
 * which also rounds them to tenths.
 */
import { describe, expect, test } from 'vitest';
import { alignRects, anchorRect, centerRects, distributeRects } from './arrange';
import { type CanvasRect, clampRect, fitView, rectsOverlap, scaleRect, unscaleRect } from './canvasRect';
import { keepStorable, resizeRect } from './resize';
import { snapMove, snapResize, snapTargets } from './snapping';

const box = (x: number, y: number, w: number, h: number): CanvasRect => ({ x, y, w, h });
/** A rectangle across the canvas, where only one axis matters. */
const across = (x: number, w: number) => box(x, 0, w, 10);

test('stored rectangles stay within reach and whole tenths', () => {
  expect(clampRect(box(150, -45, 2, 120))).toEqual(box(140, -40, 3, 100));
  // 0.25 becomes 2.5 tenths, which rounds up to 0.3, while 33.349 falls to 33.3.
  expect(clampRect(box(33.349, 0.25, 50.06, 3))).toEqual(box(33.3, 0.3, 50.1, 3));
});

test('scaling keeps the centre, and can be taken back', () => {
  // The width grows by 10 and the height by 20, half of it on each side, so x falls by 5 and y by
  // 10.
  expect(scaleRect(box(10, 10, 20, 40), 1.5)).toEqual(box(5, 0, 30, 60));
  expect(clampRect(unscaleRect(box(5, 0, 30, 60), 1.5))).toEqual(box(10, 10, 20, 40));
  // A scale of 0 has no inverse, so the rectangle comes back as it was.
  expect(unscaleRect(box(5, 0, 30, 60), 0)).toEqual(box(5, 0, 30, 60));
});

test('touching isn’t overlapping', () => {
  expect(rectsOverlap(box(0, 0, 50, 10), box(50, 0, 10, 10))).toBe(false);
  expect(rectsOverlap(box(0, 0, 50.1, 10), box(50, 0, 10, 10))).toBe(true);
});

describe('snapping', () => {
  // In the first row the moving centre at 53 is 3 from the canvas's middle at 50 and 3 from the
  // other's edge at 56. In the second, the left edge is 2 from 22 and the centre is 2 from 32.
  test.each([
    ['the canvas’s line wins over a widget’s as near', across(43, 20), across(56, 20), -3, 50],
    ['an edge wins over a centre as near', across(20, 20), across(22, 10), 2, 22],
    ['the nearest line wins, wherever it stands', across(47.5, 20), across(48, 10), 0.5, 48],
    ['nothing within the distance', across(10, 13), across(60, 5), 0, null],
  ])('%s', (_, moving, other, dx, guide) => {
    const snapped = snapMove(moving, snapTargets([other]), 3, 0);
    expect(snapped.dx).toBeCloseTo(dx);
    expect(snapped.guides.x).toBe(guide);
  });

  test('only the edges that are dragged snap, and the opposite ones stay', () => {
    const start = box(20, 20, 40, 40);
    const lines = snapTargets([box(0, 0, 12, 12)]);
    const snap = (handle: 'w' | 'se', rect: CanvasRect) => snapResize(rect, start, handle, lines, 2, 2);
    // The left edge goes from 13 to 12 and the width grows by the same 1, so the right edge stays
    // at 60.
    expect(snap('w', box(13, 20, 47, 40))).toEqual({ rect: box(12, 20, 48, 40), guides: { x: 12, y: null } });
    expect(snap('se', box(20, 20, 79, 31))).toEqual({
      rect: box(20, 20, 80, 30),
      guides: { x: 100, y: 50 },
    });
  });
});

// The start spans 20 to 60 across and 20 to 40 down. Dragging `w` by 60 would turn it inside out,
// so the width stops at 3 and the right edge stays at 60. With the ratio kept, change is measured
// against the side's own length: 20 of 40 and 10 of 20 are equally much, and then the height
// decides.
test.each([
  ['an edge', 'e', 5, 99, false, box(20, 20, 45, 20)],
  ['a corner', 'nw', 5, -5, false, box(25, 15, 35, 25)],
  ['past the opposite edge', 'w', 60, 0, false, box(57, 20, 3, 20)],
  ['the side that changed more leads', 'se', 20, 1, true, box(20, 20, 60, 30)],
  ['the opposite corner stays', 'nw', -2, -10, true, box(0, 10, 60, 30)],
  ['as much on both sides: the height leads', 'se', 20, -10, true, box(20, 20, 20, 10)],
  ['a side takes no notice of the ratio', 's', 0, 10, true, box(20, 20, 40, 30)],
] as const)('resizing, %s', (_, handle, dx, dy, keepRatio, expected) => {
  expect(resizeRect(box(20, 20, 40, 20), handle, dx, dy, keepRatio)).toEqual(expected);
});

// The right edge starts at 96 and has to stay there when `w` is dragged. Limits hold for the
// stored size, so at scale 0.5 the drawn width ends at 50, and at scale 2 it can't go below 6,
// which puts x at 90.
test.each([
  ['wider than the canvas', 'w', 1, false, box(-30, 20, 126, 20), box(-4, 20, 100, 20)],
  ['beyond where widgets are found', 'nw', 1, false, box(-60, -60, 156, 100), box(-4, -40, 100, 80)],
  ['a small one, as wide as it is stored', 'e', 0.5, false, box(56, 20, 80, 20), box(56, 20, 50, 20)],
  ['with its proportions', 'se', 1, true, box(56, 20, 200, 100), box(56, 20, 100, 50)],
  ['an enlarged one, as narrow as it is stored', 'w', 2, false, box(93, 20, 3, 20), box(90, 20, 6, 20)],
  ['a size that fits', 'w', 2, false, box(20, 20, 76, 20), box(20, 20, 76, 20)],
] as const)(
  'the other edges stay at the last size that can be stored: %s',
  (_, handle, scale, keepRatio, wanted, held) => {
    const start = box(56, 20, 40, 20);
    expect(clampRect(keepStorable(wanted, start, handle, scale, keepRatio))).toEqual(held);
  },
);

test('several are aligned with each other, one with the canvas', () => {
  const pair = [box(10, 10, 20, 10), box(40, 30, 10, 10)];
  // Together they reach from 10 to 50, so the right edges meet at 50: 50 - 20 and 50 - 10.
  expect(alignRects(pair, 'right').map(rect => rect.x)).toEqual([30, 40]);
  expect(alignRects(pair, 'vcenter').map(rect => rect.y)).toEqual([20, 20]);
  expect(alignRects(pair.slice(0, 1), 'bottom')).toEqual([box(10, 90, 20, 10)]);
  // The pair spans 10 to 30 with its middle at 20, so both move by 30 and keep their distance.
  expect(centerRects([across(10, 5), across(20, 10)], 'x').map(rect => rect.x)).toEqual([40, 50]);
});

// In the first row 70 is spanned and 40 filled, which leaves two gaps of 15, and the results keep
// the order of the input. In the second 40 is spanned and 80 filled, so each gap is -20.
test.each([
  ['equal gaps, in the order given', [60, 0, 10], [10, 10, 20], [60, 0, 25]],
  ['overlapping evenly without room', [0, 5, 30], [10, 60, 10], [0, -10, 30]],
  ['two have no gaps to share', [0, 50], [10, 10], [0, 50]],
])('distributing, %s', (_, starts, sizes, expected) => {
  const rects = starts.map((x, index) => across(x, sizes[index]!));
  expect(distributeRects(rects, 'x').map(rect => rect.x)).toEqual(expected);
});

test('the nine places count columns from the right and keep clear of the app’s own bars', () => {
  // Column 0 is the right one: 100 - 40 - 4 is 56, and the bottom row gives 100 - 20 - 10.
  expect(anchorRect(box(1, 1, 40, 20), 0, 2, true)).toEqual(box(56, 70, 40, 20));
  expect(anchorRect(box(1, 1, 40, 20), 0, 2, false)).toEqual(box(57, 75, 40, 20));
  expect(anchorRect(box(1, 1, 40, 20), 2, 0, true)).toEqual(box(4, 8, 40, 20));
});

test('a view shows the rectangle in its middle', () => {
  const whole = fitView(box(0, 0, 100, 100), 16 / 9, { w: 300, h: 300 });
  // The height limits here: 84% of 300 is 252, and 252 divided by 16/9 is about 142.
  expect([whole.width, whole.height, whole.left, whole.top].map(Math.round)).toEqual([142, 252, 79, 24]);
  const part = fitView(box(50, 50, 50, 20), 1, { w: 100, h: 100 }, 1);
  expect(part).toEqual({ width: 200, height: 200, left: -100, top: -70 });
});
