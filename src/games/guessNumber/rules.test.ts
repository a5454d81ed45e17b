/*
 * Checks the heat levels, the setup schema and the sample round, which is asked for its state at
 * chosen moments instead of being played through.
 */
import { expect, test } from 'vitest';
import { guessDemo } from './demo';
import { guessDefaults, heatLevel } from './rules';
import { guessSetupSchema } from './setupSchema';

test('heat has six levels', () => {
  // NaN passes no comparison and so lands on level 0; anything above 1 stays on level 5.
  const heats = [Number.NaN, 0.19, 0.2, 0.4, 0.6, 0.999, 1, 2];
  expect(heats.map(heatLevel)).toEqual([0, 0, 1, 2, 3, 4, 5, 5]);
});

test.each([
  [{}, undefined],
  [{ min: 10, max: 10 }, 'range'],
  [{ min: 10, max: 20, target: 5 }, 'target'],
  [{ min: 10, max: 20, target: 20 }, undefined],
])('the range of %j: %s', (setup, message) => {
  // Holds the schema's defaults and `guessDefaults` together.
  expect(guessSetupSchema.parse({})).toEqual(guessDefaults);
  expect(guessSetupSchema.safeParse(setup).error?.issues[0]?.message).toBe(message);
});

test('the sample round narrows the range down to the number', () => {
  const at = (elapsed: number) => guessDemo(elapsed, 1000);
  expect(at(0)).toMatchObject({ low: 1, high: 49, last: { value: 50, user: { name: 'Itay' } }, guesses: 7 });
  // The guesses 31 and 37 leave 32 to 36, and the target stays 0 while the round runs.
  expect(at(5600)).toMatchObject({ low: 32, high: 36, status: 'running', target: 0, winner: null });
  expect(at(5600).recent.map(({ value }) => value)).toEqual([31, 37, 25, 50]);
  expect(at(12_000)).toMatchObject({ low: 35, high: 35, status: 'won', target: 35, heat: 1, guesses: 42 });
  expect(at(9000).leaders.map(({ count }) => count)).toEqual([10, 7, 4]);
});
