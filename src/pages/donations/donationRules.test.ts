/*
 * Checks typed currencies together with the verdict on their codes: an empty one passes, while
 * "dolla" becomes "DOLLA" and fails for its five letters.
 */
import { expect, test } from 'vitest';
import { currencyCode, isCurrency } from './donationRules';

test.each([
  ['usd', 'USD', true],
  ['$', 'USD', true],
  ['₪', 'ILS', true],
  ['', '', true],
  ['dolla', 'DOLLA', false],
])('a donation alert for the currency "%s" waits for %s', (typed, code, isKnown) => {
  expect([currencyCode(typed), isCurrency(code)]).toEqual([code, isKnown]);
});
