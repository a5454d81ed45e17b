/*
 * Tables of inputs and expected results for the kit's and the model's small pure functions:
 * numbers, durations, search, trend lines and links from outside.
 */
import { expect, test } from 'vitest';
import { formatDurationShort } from '../model/text/formatDurationShort';
import { compactNumber } from '../model/text/numbers';
import { trendPoints } from './drawings/trendPoints';
import { externalLink } from './externalLink';
import { matchesSearch } from './search/search';

test('counts are shortened by their size before rounding, and never to a thousand thousands', () => {
  // 99,999 is still below 100,000, so it keeps its decimal and rounds to 100.0K; 999,500 would
  // round to 1000K and moves on to millions.
  const shown = [9999, 10_000, 99_999, 100_000, 999_499, 999_500, 1_000_000].map(compactNumber);
  expect(shown).toEqual(['9,999', '10.0K', '100.0K', '100K', '999K', '1.0M', '1.0M']);
  expect([-12_345, -250_000].map(compactNumber)).toEqual(['-12.3K', '-250K']);
});

// Rounding comes before the choice of unit: 59.5 becomes 60 and reads as a minute.
test.each([
  [59.4, '59 שנ׳'],
  [59.5, '1 דק׳'],
  [90, '1:30 דק׳'],
  [120, '2 דק׳'],
  [125, '2:05 דק׳'],
])('%s seconds read %s', (seconds, text) => {
  expect(formatDurationShort(seconds)).toBe(text);
});

// A blank query is one empty word, which any text contains. Other forms must stand as whole words,
// so the singular of "שירים" isn't found within "מכשיר" or "שירות".
test.each([
  ['  ', ['קול'], true],
  ['עוצמה', ['עָצְמָה', 'עוֹצְמָה'], true],
  ['צ׳אט', ['צאט'], true],
  ['מתנה קול', ['קול לכל מתנה'], true],
  ['מתנה קול', ['קול', 'לכל  MATANA'], false],
  ['vol', ['VOLUME', { not: 'text' }], true],
  ['התראה', ['קול להתראות'], true],
  ['צופים', ['כל צופה'], true],
  ['מסכים', ['מסך פעולות'], true],
  ['מסך', ['מסכים'], true],
  ['כותרות', ['הכותרת'], true],
  ['שירים', ['מכשיר', 'שירות'], false],
  ['מנה', ['מתנות', 'מנויים', 'תמונות'], false],
])('looking for "%s" in %j', (query, texts, found) => {
  expect(matchesSearch(query, ...texts)).toBe(found);
});

test('a trend rests on zero, so that a steady figure stands high and nothing lies low', () => {
  // Width 110 leaves 100 between the edges, and a value at the top lies at 31 - 26 = 5.
  expect(trendPoints([5, 5, 5], 110)).toEqual([
    ['5.0', '5.0'],
    ['55.0', '5.0'],
    ['105.0', '5.0'],
  ]);
  expect(trendPoints([0, 0], 110).map(([, y]) => y)).toEqual(['31.0', '31.0']);
});

test.each([
  ['https://example.com/a b', 'https://example.com/a%20b'],
  ['http://example.com', undefined],
  ['javascript:alert(1)//https://example.com', undefined],
  ['/settings', undefined],
])('a link from outside to %s', (address, href) => {
  expect(externalLink(address)?.href).toBe(href);
});
