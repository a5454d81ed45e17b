/*
 * Samples queueDemo at fixed elapsed times with a start of 1000, and checks the line and the ping
 * that it works out from those two numbers.
 */
import { expect, test } from 'vitest';
import { queueDemo } from './demo';

test('viewers join the sample queue, and the last one skips to the front', () => {
  const names = (elapsed: number) => queueDemo(elapsed, 1000).entries.map(({ user }) => user.name);
  expect(names(0)).toEqual(['Itay', 'Dana', 'Omer']);
  // Two steps of 1400 ms fit into 2900, so the fifth viewer came at 1000 + 2 × 1400 = 3800.
  expect(queueDemo(2900, 1000).ping).toMatchObject({
    kind: 'join',
    position: 5,
    at: 3800,
    user: { name: 'Maya' },
  });
  expect(names(6000)).toEqual(['Tal', 'Itay', 'Dana', 'Omer', 'Lior', 'Maya', 'Yoni']);
  expect(queueDemo(6000, 1000)).toMatchObject({
    total: 7,
    ping: { kind: 'boost', position: 1, at: 7000, user: { name: 'Tal' } },
    entries: [{ boosted: true }, { boosted: false }, { note: 'Fortnite' }, {}, {}, {}, {}],
  });
});
