/*
 * Checks the arithmetic of multipliers and payouts, the sample round at chosen moments, and the
 * curve along which the rocket is drawn. All of it is computed from times passed in, so no clock
 * has to be faked.
 */
import { expect, test } from 'vitest';
import { rocketDemo } from './demo';
import { climbedAt, climbMs, rocketHeat, rocketScaleFraction } from './overlay/climb';
import { rocketMultiplier, rocketPayout } from './rules';

const start = 1_000_000;

test('the multiplier doubles in its time and is never rounded up', () => {
  const at = (ms: number) => rocketMultiplier(ms, 4000);
  // Cut to two decimals: 2400 ms give 2 ** 0.6 = 1.5157, thus 1.51. Times before the launch count
  // as 1.
  expect([-5, 0, 1, 2400, 4000, 4600, 6300, 7000, 8000].map(at)).toEqual([
    1, 1, 1, 1.51, 2, 2.21, 2.97, 3.36, 4,
  ]);
  const payouts = [
    [100, 1.51],
    [50, 2.21],
    [250, 2.97],
    [100, 1.13],
    [100, 2.01],
  ] as const;
  // Payouts are cut to whole points, 250 × 2.97 = 742.5 to 742. Yet 100 × 1.13 is slightly under
  // 113 in floating point and must still pay 113.
  expect(payouts.map(([bet, multiplier]) => rocketPayout(bet, multiplier))).toEqual([
    151, 110, 742, 113, 201,
  ]);
});

test('the sample round boards, flies and explodes', () => {
  expect(rocketDemo(0, start)).toMatchObject({ phase: 'betting', launchedAt: 0, players: 9, jumps: [] });
  // 2600 ms into the flight only the jump at 2400 ms has happened.
  const still = rocketDemo(5600, start);
  expect(still).toMatchObject({ phase: 'flying', launchedAt: start + 3000, players: 13, crashMult: 0 });
  expect(still.jumps).toMatchObject([{ user: { name: 'Itay' }, payout: 151, at: start + 5400 }]);
  const end = rocketDemo(60_000, start);
  expect(end).toMatchObject({ phase: 'crashed', crashMult: 3.36, paid: 742 + 151 + 110 + 500 });
  expect(end.jumps.map(({ jumped }) => jumped)).toEqual([2.97, 2.21, 1.51]);
  // The first of these is the parachutist, who gets the bet of 500 back.
  expect(end.riders.filter(({ crashed }) => crashed).map(({ payout }) => payout)).toEqual([500, 0, 0]);
});

test('the rocket climbs evenly up to the corner of its sky', () => {
  // 3322 is the time to 10×, so a higher maxMult does not lengthen the climb.
  expect([2, 50].map(maxMult => Math.round(climbMs(maxMult, 1000)))).toEqual([1000, 3322]);
  expect([0.5, 1, 2, 400].map(multiplier => rocketScaleFraction(multiplier, 4))).toEqual([0, 0, 0.5, 1]);
  const flight = { launchedAt: start, doublingMs: 4000, maxMult: 4 };
  expect([0, 4000, 8000, 90_000].map(ms => climbedAt(flight, start + ms))).toEqual([0, 0.5, 1, 1]);
  expect([1.99, 2, 5, 10].map(rocketHeat)).toEqual([0, 1, 2, 3]);
});
