/*
 * Checks both limits of `recent`, number and age, on four entries a second apart.
 */
import { expect, test } from 'vitest';
import { recent } from './recent';

test('of what has just happened the newest few stay, for a few seconds', () => {
  const items = [1000, 2000, 3000, 4000].map(at => ({ at }));
  const left = (now: number, most = 3) => recent(items, now, { most, ms: 2000 }).map(({ at }) => at);
  expect([left(2500), left(4500), left(4500, 1), left(6000)]).toEqual([
    [2000, 3000, 4000],
    [3000, 4000],
    [4000],
    [],
  ]);
  // With nothing to drop, the very same array comes back, not a copy.
  expect(recent(items, 2000, { most: 4, ms: 2000 })).toBe(items);
});
