/*
 * Checks that counts are cut down, never rounded up, around the K and M borders.
 */
import { expect, test } from 'vitest';
import { compactCount } from './compactCount';

test.each([
  [-5, '0'],
  [9999.9, '9,999'],
  [10_999, '10K'],
  [999_999, '999K'],
  [1_000_000, '1M'],
  [1_299_999, '1.2M'],
])('%d likes are written as %s', (count, text) => {
  expect(compactCount(count)).toBe(text);
});
