/*
 * Tests how long a repeated reason stays untold, on a clock moved by hand.
 */
import { expect, test } from 'vitest';
import { handClock } from '../testing/handClock';
import { tellReasons } from './reasons';

test('a reason is told once in ten minutes, also after the clock was set back', () => {
  const hand = handClock();
  let back = 0;
  const told: unknown[] = [];
  const { tell } = tellReasons({
    send: { dashboards: (message: unknown) => told.push(message) } as never,
    clock: { ...hand, now: () => hand.now() - back },
  });
  const answers = [tell('obs', 'OBS is closed'), tell('obs', 'OBS is closed')];
  // After the ten minutes below, `now` stands 50 minutes before the start; the third call is told
  // because `tell` measures with `steady`.
  back = 60 * 60_000;
  hand.pass(10 * 60_000);
  expect([...answers, tell('obs', 'OBS is closed')]).toEqual([true, false, true]);
  expect(told).toHaveLength(2);
});
