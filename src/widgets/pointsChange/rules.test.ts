/*
 * Checks the pure rules with made-up ids and times, so neither a clock nor a page is needed. Many
 * cases sit exactly on a limit and just past it, because the comparisons in the rules include the
 * limit itself.
 */
import { expect, test } from 'vitest';
import { bubbleNoise, countedAt, followRises, liveBubbles, type PointsBubble, type Rise } from './rules';

const bubble = (id: number, more: Partial<PointsBubble> = {}): PointsBubble => ({
  id,
  rev: 1,
  user: { id: `v${id}`, name: '', avatar: '' },
  delta: 5,
  at: 1000,
  ...more,
});

// A bubble aged exactly riseMs (3000 - 1000 = 2000) still counts. Of the twenty, slice(-14) leaves
// ids 6 to 19.
test('only changes that are large and young enough rise, the last fourteen at once', () => {
  const many = Array.from({ length: 20 }, (_, id) => bubble(id));
  const options = { least: 5, riseMs: 2000, now: 3000 };
  const ids = (bubbles: PointsBubble[]) => liveBubbles(bubbles, options).map(({ id }) => id);
  expect(ids(many)).toEqual([6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 17, 18, 19]);
  // The size of a loss counts like that of a win, so -5 passes a least of 5. 4.9 is too small, and
  // the third is 2001 ms old.
  expect(ids([bubble(1, { delta: -5 }), bubble(2, { delta: 4.9 }), bubble(3, { at: 999 })])).toEqual([1]);
});

test('a bubble changes its number on the way up, and begins anew when it is nearly there', () => {
  const none: ReadonlyMap<number, Rise> = new Map();
  const first = followRises(none, [bubble(1)], 1000, 2000);
  // toBe asks for the same object: without a new rev nothing is copied.
  expect(followRises(first, [bubble(1)], 1500, 2000)).toBe(first);
  // 1600 ms after birth is exactly 0.8 of 2000, so the rise keeps its generation and birth. One
  // millisecond later a new rise begins.
  const changed = followRises(first, [bubble(1, { rev: 2 })], 2600, 2000);
  expect(changed.get(1)).toEqual({ generation: 0, born: 1000, rev: 2 });
  const again = followRises(changed, [bubble(1, { rev: 3 })], 2601, 2000);
  expect(again.get(1)).toEqual({ generation: 1, born: 2601, rev: 3 });

  let rises = none;
  for (let id = 0; id <= 64; id++) rises = followRises(rises, [bubble(id)], 0, 2000);
  // The 65th entry exceeds the limit of 64. The oldest 33 go, which leaves ids 33 to 64.
  expect([rises.size, [...rises.keys()][0]]).toEqual([32, 33]);

  // A slow one stays known while many quick ones come after it.
  rises = none;
  for (let id = 0; id <= 64; id++) rises = followRises(rises, [bubble(-1), bubble(id)], 0, 2000);
  // -1 was entered first and would be dropped by its index; it stays because it is among the
  // bubbles passed in.
  expect([rises.has(-1), rises.has(64)]).toEqual([true, true]);
});

test('the place of a bubble and the way of its number', () => {
  const places = Array.from({ length: 1000 }, (_, n) => bubbleNoise(n));
  expect(places.every(place => place >= 0 && place < 1)).toBe(true);
  // As evenly as chance would have it.
  expect(places.reduce((sum, place) => sum + place) / 1000).toBeCloseTo(0.5, 1);
  // Halfway is 100 + 100 * (1 - 0.5 ** 3) = 187.5, and a fraction above 1 stops at the target.
  expect([0, 0.5, 1, 2].map(fraction => countedAt(100, 200, fraction))).toEqual([100, 187.5, 200, 200]);
});
