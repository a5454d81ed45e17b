/*
 * Checks how typed numbers are read, with commas, dots, spaces and figures of several scripts, and
 * that text without a number gives null.
 */
import { afterEach, expect, test } from 'vitest';
import { formatHe } from './numbers';
import { readNumber } from './readNumber';
import { setDictionary } from './translate';

afterEach(() => setDictionary('he', {}));

test.each([
  ['1,000', 1000],
  ['1,234,567.5', 1_234_567.5],
  ['1,00,000', 100_000],
  ['7,5', 7.5],
  ['0,05', 0.05],
  ['0,125', 0.125],
  ['1.000', 1],
  ['1.234.567,5', 1_234_567.5],
  [' 1\u202f000,5\u00a0', 1000.5],
  ['1’000', 1000],
  ['٢٥', 25],
  ['١٬٠٠٠٫٥', 1000.5],
  ['٧،٥', 7.5],
  ['−1,000', -1000],
  [formatHe(-1234.5), -1234.5],
  ['１，０００', 1000],
  ['5,', 5],
  ['.5', 0.5],
  ['', null],
  [' ', null],
  [',', null],
  ['-', null],
  ['12 likes', null],
])('"%s" is the number %s', (typed, number) => {
  expect(readNumber(typed)).toBe(number);
});

test('where a thousand is written with a dot, it is read so', () => {
  setDictionary('pt', {});
  // In Portuguese the dot in "1.000" groups, as three figures follow a whole number that doesn't
  // begin with 0; "0.125" does, so its dot stays a decimal one.
  expect(['1.000', '1.5', '0.125', '1,5', '1,000'].map(readNumber)).toEqual([1000, 1.5, 0.125, 1.5, 1000]);
});
