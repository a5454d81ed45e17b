/*
 * Samples the demo at its start, in the middle and long after the explosion.
 */
import { expect, test } from 'vitest';
import { potatoDemo } from './demo';

const start = 1_000_000;

test('the sample bomb goes through seven hands and burns the last one', () => {
  expect(potatoDemo(0, start)).toMatchObject({ holder: { user: { name: 'Noa' } }, from: null, passes: 0 });
  // 5,600 ms hold four full steps of 1,300, and a third of the time is burnt: 1,866.
  const still = potatoDemo(5600, start);
  expect(still).toMatchObject({
    phase: 'running',
    holder: { user: { name: 'Dana' }, thrown: true },
    from: { name: 'Maya' },
    passes: 4,
    burnt: 1866,
    safe: [{ name: 'Dana' }],
  });
  // Times stay tied to the explosion at 9,000, however late the demo is read.
  expect(potatoDemo(60_000, start)).toMatchObject({
    phase: 'boom',
    holder: null,
    boom: { victim: { name: 'Lior' }, by: { name: 'Yoni' }, at: start + 9000, passes: 6 },
    nextAt: start + 16_000,
  });
});
