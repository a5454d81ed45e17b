/*
 * Runs a table of bet setups through the range check, each with the code or null it must give.
 */
import { expect, test } from 'vitest';
import { betRangeError } from './betRange';

// A usual bet of 50 passes with a maximum of 10, since it is cut to 10 before the minimum is
// compared.
test.each([
  ['points', 10, 0, 5, 'default-below-min'],
  ['points', 10, 8, 5, 'max-below-min'],
  ['points', 10, 10, 50, null],
  ['points', 10, 0, 10, null],
  ['free', 10, 8, 5, null],
] as const)(
  'a game for %s with bets from %d to %d, usually %d: %s',
  (stakes, minBet, maxBet, defaultBet, error) => {
    expect(betRangeError({ stakes, minBet, maxBet, defaultBet })).toBe(error);
  },
);
