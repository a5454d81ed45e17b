/*
 * Checks the helpers that turn stored settings, figures, times, events and names into text. Most
 * cases are edges: values of the wrong type, amounts just beside a rounding step, days beside
 * midnight, and names that begin with invisible signs. Some tests switch the language, which is
 * shared state, so it goes back to Hebrew after each.
 */
import { afterEach, expect, test } from 'vitest';
import { collapseRepeats, eventText } from '../events/eventText';
import { stillImageName } from '../media/mediaNames';
import { normalizeUsername } from '../viewers/username';
import { captionText, clampNumber, colorOr, formatDuration, initialOf, mixColors } from './format';
import { formatCompact } from './numbers';
import { clockDuration, dayHeading, dayLabel, durationWords, timeOfDay } from './timeText';
import { setDictionary } from './translate';

afterEach(() => setDictionary('he', {}));

const hour = 3_600_000;

test('settings are read whatever they hold', () => {
  const inBounds = (value: unknown) => clampNumber(value, 99, 1, 10);
  // The fallback of 99 lies outside the bounds on purpose, which shows that it is not clamped.
  // Number() alone would turn blanks, null and [] into 0 and true into 1.
  expect(['', ' ', 'abc', undefined, null, Number.NaN, true, []].map(inBounds)).toEqual(Array(8).fill(99));
  expect(['12', 5, -3, ' 7 '].map(inBounds)).toEqual([10, 5, 1, 7]);
  // The short form "#fa0" is refused, since hexToRgb reads six digits.
  expect(['#FFAA00', '#fa0', 'red', 3].map(color => colorOr(color, '-'))).toEqual(['#FFAA00', '-', '-', '-']);
  expect(mixColors('#000000', '#ff8000', 0.5)).toBe('rgb(128, 64, 0)');
  const names = ['  ', ' noa', '😀x', '🇮🇱 noa', '\ufdfd نور', '\u200f\u3164נועה'];
  // A flag is two code points but one sign, so it stays whole; the mark of direction and the
  // filler before the Hebrew name are skipped.
  expect(names.map(initialOf)).toEqual(['?', 'n', '😀', '🇮🇱', '\u0628', 'נ']);
});

test('a default title that an older version stored shows under its present name, translated', () => {
  setDictionary('en', { 'טופ לייקים': 'Top likes' });
  expect(captionText('מלכי הלייקים', '')).toBe('Top likes');
  expect(captionText(7, 'טופ לייקים')).toBe('Top likes');
  // An empty caption is a stored value like others, so the fallback stays out and no title shows.
  expect(captionText('', 'טופ לייקים')).toBe('');
});

test.each([
  [
    formatCompact,
    [9999, 12_345, 99_950, 150_000, 1_000_000, 1_500_000, 25_000_000],
    '9,999 12.3K 100K 150K 1M 1.5M 25M',
  ],
  [formatDuration, [-5, 1, 65_000, hour], '00:00 00:01 01:05 1:00:00'],
  [clockDuration, [-5, 999, 65_000, 3_725_000], '0:00 0:00 1:05 1:02:05'],
])('%o', (format, values, texts) => {
  // formatDuration rounds up, so 1 ms already shows 00:01, while clockDuration still shows 0:00 at
  // 999 ms.
  expect(values.map(format).join(' ')).toBe(texts);
});

test('durations and days in words', () => {
  expect(durationWords(29_000)).toBe('פחות מדקה');
  // Half a minute is where the words change to a full minute.
  expect(durationWords(30_000)).toMatch(/^1 /);
  expect(durationWords(125 * 60_000)).toMatch(/^2 .* 5 /);
  const at = (...time: [number, number, number, number, number]) => new Date(...time).getTime();
  // Months count from 0, so 4 is May.
  const now = at(2025, 4, 7, 10, 0);
  expect(dayLabel(at(2025, 4, 7, 0, 0), now)).toBe('היום');
  expect(dayLabel(at(2025, 4, 6, 0, 0), now)).toBe('אתמול');
  expect(dayLabel(at(2025, 4, 5, 23, 59), now)).toBe('יום שני, 5 במאי');
  // A day of another year shows its year in place of the weekday.
  expect(dayLabel(at(2024, 11, 31, 23, 59), now)).toBe('31 בדצמבר 2024');
  setDictionary('en', {});
  expect(dayLabel(at(2025, 4, 5, 23, 59), now)).toBe('Monday, May 5');
  setDictionary('fr', { היום: "aujourd'hui" });
  expect([dayLabel(Date.now()), dayHeading(Date.now())]).toEqual(["aujourd'hui", "Aujourd'hui"]);
  expect(timeOfDay(at(2025, 4, 5, 0, 7))).toBe('00:07:00');
  expect(timeOfDay(at(2025, 4, 5, 23, 7), false)).toBe('23:07');
});

test('events in one line', () => {
  const user = { id: 'noa', name: 'Noa' };
  expect(eventText({ type: 'gift', user, gift: 'Rose', coins: 1, count: 1 })).toBe('Rose');
  expect(eventText({ type: 'gift', user, gift: 'Rose', coins: 1, count: 5 })).toBe('Rose ×5');
  expect(eventText({ type: 'like', user, count: 1500 })).toBe('1,500 לייקים');
  expect(eventText({ type: 'treasure', user, coins: 0 })).toBe('תיבת אוצר');
  // The viewer's own "{1}" has to come through as typed, not be filled in like a placeholder of
  // the sentence.
  expect(eventText({ type: 'donation', user, amount: 1200, currency: 'ILS', text: '{1}' })).toBe(
    'תרומה של 1,200 ILS: {1}',
  );
  // Repeats are gathered even with others between them, in the order in which each first came.
  expect(collapseRepeats(['A', 'B', 'A', 'A'])).toEqual(['A ×3', 'B']);
});

test('names of viewers and files', () => {
  expect(normalizeUsername('  @@Name ')).toBe('name');
  // As it is copied out of a Hebrew sentence.
  expect(normalizeUsername('\u200f\u2068@Name\u2069 ')).toBe('name');
  const links = ['https://www.tiktok.com/@Noa.Live?_t=8x&_r=1', 'tiktok.com/@noa.live/live'];
  expect(links.map(normalizeUsername)).toEqual(['noa.live', 'noa.live']);
  expect(stillImageName('Intro.MP4')).toBe('Intro - תמונה.png');
  expect(stillImageName('.mp4')).toBe('clip - תמונה.png');
  expect(stillImageName('#1 intro.mp4')).toBe('#1 intro - תמונה.png');
  // The emoji is two code units, the 80th and 81st. A cut between them would leave half a pair, on
  // which encodeURIComponent throws.
  expect(() => encodeURIComponent(stillImageName(`${'a'.repeat(79)}😀.mov`))).not.toThrow();
});
