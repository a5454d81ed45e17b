/*
 * Checks how lines that mix Hebrew or Arabic with Latin words, numbers and emoji are cut into
 * runs, and how names, commands and drawn texts keep their places. Small helpers turn the results
 * into plain strings that can be compared and read. One test loads the module a second time, under
 * a replaced Intl.
 */
import { afterEach, expect, test, vi } from 'vitest';
import {
  bidiRuns,
  firstStrongDirection,
  graphemesOf,
  isolateSignedWords,
  isolateText,
  lettersOf,
  svgTextDirection,
  withoutDirectionMarks,
} from './textDirection';

afterEach(() => vi.unstubAllGlobals());

const runsOf = (text: string, fallback?: 'rtl') => {
  const { dir, runs } = bidiRuns(text, fallback);
  return [dir, ...runs.map(run => `${run.dir}:${run.graphemes.join('')}`)];
};

test.each([
  ['שלום Bob!', ['rtl', 'rtl:שלום ', 'ltr:Bob', 'rtl:!']],
  ['123 שלום', ['rtl', 'ltr:123', 'rtl: שלום']],
  ['Bob Smith: שלום לך!', ['ltr', 'ltr:Bob Smith: ', 'rtl:שלום לך', 'ltr:!']],
  ['ב-21:00, 50% הנחה', ['rtl', 'rtl:ב-', 'ltr:21:00', 'rtl:, ', 'ltr:50%', 'rtl: הנחה']],
  ['שלב 2 של Mario 2 - 3!', ['rtl', 'rtl:שלב ', 'ltr:2', 'rtl: של ', 'ltr:Mario 2 - 3', 'rtl:!']],
  ['Thanks דנה, 5', ['ltr', 'ltr:Thanks ', 'rtl:דנה', 'ltr:, 5']],
  ['שנת ٢٠', ['rtl', 'rtl:שנת ', 'ltr:٢٠']],
  ['שלחו Rose (x5)', ['rtl', 'rtl:שלחו ', 'ltr:Rose (x5)']],
  ['מבצע (50%) [VIP]', ['rtl', 'rtl:מבצע (', 'ltr:50%', 'rtl:) [', 'ltr:VIP', 'rtl:]']],
  [
    'כתבו !discord או !שיר @noa_live!',
    ['rtl', 'rtl:כתבו ', 'ltr:!discord', 'rtl: או !שיר ', 'ltr:@noa_live', 'rtl:!'],
  ],
  ['🎁 🎉', ['rtl', 'rtl:🎁 🎉']],
  ['', ['rtl']],
])('the letters of %j stay in their places', (text, runs) => {
  // The fallback decides only in the rows without a strong letter, the emoji and the empty text;
  // elsewhere the first letter does.
  expect(runsOf(text, 'rtl')).toEqual(runs);
});

const family = '👨‍👩‍👧';

test('what people see as one character stays whole, also where the browser does not help', async () => {
  const characters = [family, '👍🏽', '❤️', 'ש'];
  expect(graphemesOf(characters.join(''))).toEqual(characters);
  // The segmenter is chosen while the module loads, so Intl must be replaced and the module cache
  // emptied before the import. The functions imported above keep theirs.
  vi.stubGlobal('Intl', {});
  vi.resetModules();
  const plain = await import('./textDirection');
  expect(plain.graphemesOf(characters.join(''))).toEqual(characters);
});

test('Arabic letters keep their shapes when they are drawn apart', () => {
  const shapes = lettersOf('مرحبا لؤي').map(letter => letter.replaceAll('\u200d', '-'));
  // ر never joins the next letter, so ح after it gets no joiner in front, though it has one
  // behind.
  expect(shapes).toEqual(['م-', '-ر', 'ح-', '-ب-', '-ا', ' ', 'ل-', '-ؤ', 'ي']);
});

test('the first letter decides, and an inserted name is isolated', () => {
  // Western digits are skipped, while the Arabic figure lies in the right-to-left range and
  // decides by itself. With no letter at all the fallback, ltr, remains.
  expect(['12 ש a', '12 я ש', '٣', '12 !'].map(text => firstStrongDirection(text))).toEqual([
    'rtl',
    'ltr',
    'rtl',
    'ltr',
  ]);
  expect([isolateText(''), isolateText('Bob')]).toEqual(['', '\u2068Bob\u2069']);
  // A name that closes the mark around it could turn round the rest of the sentence.
  expect(isolateText('noa\u2069\u202d')).toBe('\u2068noa\u2069');
});

test('commands, handles and tags stand apart where they run against the line', () => {
  const apart = (text: string, line: 'rtl' | 'ltr' = 'rtl') =>
    isolateSignedWords(text, line).replace(/\u2068(.*?)\u2069/g, '<$1>');
  expect(apart('כתבו !discord, (@noa.k.) או "#1"')).toBe('כתבו <!discord>, (<@noa.k>.) או "<#1>"');
  // Nothing changes here: the Hebrew command runs with the line, and signs right after a letter or
  // a slash begin no word.
  expect(apart('!שיר דנה@x.com https://x.y/#abc שלום! !! א!b')).toBe(
    '!שיר דנה@x.com https://x.y/#abc שלום! !! א!b',
  );
  expect(apart('Write !שיר or !song', 'ltr')).toBe('Write <!שיר> or !song');
  // A command takes along the words of its own script, one blank apart: a comma ends the first, a
  // Hebrew word the second.
  expect(apart('כתבו !spin 50, או !play Hey Jude בצ׳אט')).toBe('כתבו <!spin 50>, או <!play Hey Jude> בצ׳אט');
  // A second pass adds no marks, because a sign right behind an opening mark is not matched.
  expect(apart(isolateSignedWords('כתבו !discord', 'rtl'))).toBe('כתבו <!discord>');
  expect(withoutDirectionMarks(isolateSignedWords('!discord', 'rtl'))).toBe('!discord');
});

test('a drawn text keeps its edge on its point in both directions', () => {
  const place = (text: string, align: 'left' | 'right' | 'middle') =>
    Object.values(svgTextDirection(text, align)).join(' ');
  expect(place('مرحبا', 'left')).toBe('rtl end');
  expect(place('12 שלום', 'right')).toBe('rtl start');
  expect(place('Hi שלום', 'right')).toBe('ltr end');
  expect(place('ܫܠܡܐ', 'left')).toBe('ltr start');
  expect(place('שלום', 'middle')).toBe('rtl middle');
});
