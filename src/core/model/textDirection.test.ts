/*
 * Checks the runs, graphemes, isolation and anchoring of the module beside it, where digits count
 * as left-to-right like Latin letters. Runs are flattened to strings for comparison, and one test
 * imports the module again with Intl replaced.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { bidiRuns, firstStrongDirection, graphemesOf, isolateText, svgTextDirection } from './textDirection';

afterEach(() => vi.unstubAllGlobals());

const runsOf = (text: string, fallback?: 'rtl') => {
  const { dir, runs } = bidiRuns(text, fallback);
  // The line's direction comes first, then one string for each run, so an empty text gives the
  // direction alone.
  return [dir, ...runs.map(run => `${run.dir}:${run.graphemes.join('')}`)];
};

test.each([
  ['שלום Bob!', ['rtl', 'rtl:שלום ', 'ltr:Bob', 'rtl:!']],
  ['123 שלום', ['rtl', 'ltr:123', 'rtl: שלום']],
  ['Bob Smith: שלום לך!', ['ltr', 'ltr:Bob Smith: ', 'rtl:שלום לך', 'ltr:!']],
  ['🎁 🎉', ['rtl', 'rtl:🎁 🎉']],
  ['', ['rtl']],
])('the letters of %j stay in their places', (text, runs) => {
  // In "123 שלום" the blank has an ltr and an rtl neighbour, so it takes the line's direction and
  // joins the Hebrew run.
  expect(runsOf(text, 'rtl')).toEqual(runs);
});

const family = '👨‍👩‍👧';

test('what people see as one character stays whole, also where the browser does not help', async () => {
  const characters = [family, '👍🏽', '❤️', 'ש'];
  expect(graphemesOf(characters.join(''))).toEqual(characters);
  vi.stubGlobal('Intl', {});
  // Without this the import would return the module already loaded, with its segmenter chosen.
  vi.resetModules();
  const plain = await import('./textDirection');
  expect(plain.graphemesOf(characters.join(''))).toEqual(characters);
});

test('the first letter decides, and an inserted name is isolated', () => {
  expect(['12 ש a', '12 я ש', '٣', '12 !'].map(text => firstStrongDirection(text))).toEqual([
    'rtl',
    'ltr',
    'rtl',
    'ltr',
  ]);
  expect([isolateText(''), isolateText('Bob')]).toEqual(['', '\u2068Bob\u2069']);
});

test('a drawn text keeps its edge on its point in both directions', () => {
  const place = (text: string, align: 'left' | 'right' | 'middle') =>
    Object.values(svgTextDirection(text, align)).join(' ');
  expect(place('مرحبا', 'left')).toBe('rtl end');
  // Digits don't decide here, so ש makes the text rtl and its start is the right edge.
  expect(place('12 שלום', 'right')).toBe('rtl start');
  expect(place('Hi שלום', 'right')).toBe('ltr end');
  expect(place('ܫܠܡܐ', 'left')).toBe('ltr start');
  expect(place('שלום', 'middle')).toBe('rtl middle');
});
