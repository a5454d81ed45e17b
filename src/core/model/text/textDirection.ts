/** Which way a text runs. Hebrew and Arabic stand beside Latin names, numbers and emoji in most lines of a stream. */

export type TextDirection = 'rtl' | 'ltr';

/** Consecutive characters that run the same way, in the order in which they are read. */
interface DirectionRun {
  dir: TextDirection;
  graphemes: string[];
}

export interface DirectionRuns {
  dir: TextDirection;
  runs: DirectionRun[];
}

const rightToLeft = /[\u0590-\u08ff\ufb1d-\ufdff\ufe70-\ufeff]/;
const strong = /[\u0590-\u08ff\ufb1d-\ufdff\ufe70-\ufeff\p{L}]/u;
const letter = /\p{L}/u;

export const holdsRightToLeft = (text: string): boolean => rightToLeft.test(text);

/**
 * A name inside a sentence keeps its own direction and leaves that of the sentence alone. It may hold marks itself, which
 * somebody chose to turn the rest of the sentence round.
 */
export const isolateText = (text: string): string => text && `\u2068${withoutDirectionMarks(text)}\u2069`;

const leftWord = wordOf('(?![\\u0590-\\u08ff\\ufb1d-\\ufdff\\ufe70-\\ufeff])[\\p{L}\\p{M}\\p{N}_]');
const rightWord = wordOf('[\\p{N}_\\u0590-\\u08ff\\ufb1d-\\ufdff\\ufe70-\\ufeff]');

/** Dots and hyphens only stand inside of names. */
function wordOf(character: string): string {
  return `(?:${character})(?:(?:${character}|[.-])*(?:${character}))?`;
}

/**
 * A handle, a tag, or a command with what is written after it: its sign belongs to the word, also where the line runs
 * the other way. Without this a Hebrew line shows "noa@" and "discord!". The second group is the word.
 */
const signed = new RegExp(
  '(^|[^\\p{L}\\p{M}\\p{N}_@#!/.&=?\\u200e\\u200f\\u2066-\\u2068])' +
    `([@#](?:${leftWord}|${rightWord})|!(?:${leftWord}(?: ${leftWord})*|${rightWord}(?: ${rightWord})*))`,
  'gu',
);

/** Where the text's commands, handles and tags stand, each from one place to another. */
export const signedWords = (text: string): [start: number, end: number][] =>
  hasSign.test(text)
    ? Array.from(text.matchAll(signed), ({ 0: { length }, 2: { length: word } = '', index }) => [
        index + length - word,
        index + length,
      ])
    : [];
const hasSign = /[!@#]/;

/** The text with its commands, handles and tags isolated where they run against the line. */
export const isolateSignedWords = (text: string, line: TextDirection): string =>
  hasSign.test(text)
    ? text.replace(signed, (typed, before: string, word: string) =>
        firstStrongDirection(word) === line ? typed : before + isolateText(word),
      )
    : text;

const directionMarks = /[\u061c\u200e\u200f\u202a-\u202e\u2066-\u2069]/g;

/** For texts that are compared: a word that was copied out of a sentence brings its marks along. */
export const withoutDirectionMarks = (text: string): string => text.replace(directionMarks, '');

export function firstStrongDirection(text: string, fallback: TextDirection = 'ltr'): TextDirection {
  const first = strong.exec(text)?.[0];
  if (first === undefined) return fallback;
  return rightToLeft.test(first) ? 'rtl' : 'ltr';
}

/**
 * The way a sentence runs: that of the words that somebody wrote for it. What was filled in, commands and handles
 * decide only where there are no others, or a Hebrew sentence would turn round for every viewer with a Latin name.
 */
export function sentenceDirection(
  written: string,
  filledIn: string,
  fallback: TextDirection = 'ltr',
): TextDirection {
  const words = hasSign.test(written) ? written.replace(signed, '$1') : written;
  return firstStrongDirection(words, firstStrongDirection(`${filledIn} ${written}`, fallback));
}

const segmenter = 'Segmenter' in Intl ? new Intl.Segmenter() : null;

/** The characters as people see them: an emoji made of several code points is one. */
export function graphemesOf(text: string): string[] {
  return segmenter ? Array.from(segmenter.segment(text), part => part.segment) : joinCodePoints(text);
}

/** The beginning of a text that must not be longer, as `length` counts; it never ends inside an emoji. */
export function cutText(text: string, longest: number): string {
  if (text.length <= longest) return text;
  let end = 0;
  for (const grapheme of graphemesOf(text.slice(0, 2 * longest))) {
    if (end + grapheme.length > longest) break;
    end += grapheme.length;
  }
  return text.slice(0, end);
}

const joinsThePrevious = /\u200d|[\ufe0e\ufe0f\u{1f3fb}-\u{1f3ff}]/u;

/** For browsers that don't tell graphemes apart. */
function joinCodePoints(text: string): string[] {
  const graphemes: string[] = [];
  for (const codePoint of text) {
    const previous = graphemes.at(-1);
    if (previous && (joinsThePrevious.test(codePoint) || previous.endsWith('\u200d')))
      graphemes[graphemes.length - 1] = previous + codePoint;
    else graphemes.push(codePoint);
  }
  return graphemes;
}

const arabicLetter = /^[\u0620-\u064a\u066e-\u06d3\u06fa-\u06ff\u0750-\u077f]/;
/** Arabic letters that never join the next one, and those that join none. */
const endsJoin =
  /^[\u0621-\u0625\u0627\u0629\u062f-\u0632\u0648\u0671-\u0677\u0688-\u0699\u06c0\u06c3-\u06cb\u06cd\u06cf\u06d2\u06d3]/;
const joinsNothing = /^[\u0621\u0674]/;
const joiner = '\u200d';

/**
 * A text's characters for letters that are elements of their own. Arabic letters would fall back to the shapes that
 * they have alone; the joiner beside them keeps those that they have in the word.
 */
export function lettersOf(text: string): string[] {
  const graphemes = graphemesOf(text);
  const joinsNext = graphemes.map((letter, i) => {
    const next = graphemes[i + 1] ?? '';
    return (
      arabicLetter.test(letter) &&
      !endsJoin.test(letter) &&
      arabicLetter.test(next) &&
      !joinsNothing.test(next)
    );
  });
  return graphemes.map(
    (letter, i) => (joinsNext[i - 1] ? joiner : '') + letter + (joinsNext[i] ? joiner : ''),
  );
}

type Kind = TextDirection | 'number';

const digit = /\p{Nd}/u;
const numberSign = /^[#%°$€£₪]$/;
const numberSeparator = /^[.,:/+-]$/;

/** Blanks, signs and emoji are of no kind; but some signs belong to a number: 50%, 21:00. */
function kindOf(grapheme: string, index: number, all: readonly string[]): Kind | null {
  if (digit.test(grapheme)) return 'number';
  if (rightToLeft.test(grapheme)) return 'rtl';
  if (letter.test(grapheme)) return 'ltr';
  const before = digit.test(all[index - 1] ?? '');
  const after = digit.test(all[index + 1] ?? '');
  const isPart = numberSeparator.test(grapheme)
    ? before && after
    : (before || after) && numberSign.test(grapheme);
  return isPart ? 'number' : null;
}

/** Numbers run from left to right in every language, in Arabic figures too. */
const directionOf = (kind: Kind): TextDirection => (kind === 'rtl' ? 'rtl' : 'ltr');

/**
 * The direction of each character in a line that runs this way as a whole. What is of no kind follows its neighbours
 * where they agree, else the line; two numbers after a Hebrew word follow each other as the line runs.
 */
export function directionsIn(graphemes: readonly string[], line: TextDirection): TextDirection[] {
  const kinds = graphemes.map(kindOf);
  joinSignsToWords(kinds, graphemes);
  const brackets = bracketDirections(kinds, graphemes, line);
  const following: Kind[] = [];
  let next: Kind = line;
  for (let i = kinds.length - 1; i >= 0; i--) {
    next = brackets.get(i) ?? kinds[i] ?? next;
    following[i] = next;
  }

  let previous: Kind = line;
  let lastLetter = line;
  return kinds.map((kind, i) => {
    const bracket = brackets.get(i);
    if (bracket) {
      previous = bracket;
      return bracket;
    }
    if (kind) {
      previous = kind;
      if (kind !== 'number') lastLetter = kind;
      return directionOf(kind);
    }
    const after = following[i]!;
    if (previous === 'number' && after === 'number' && lastLetter === 'rtl') return line;
    return directionOf(previous) === directionOf(after) ? directionOf(after) : line;
  });
}

function joinSignsToWords(kinds: (Kind | null)[], graphemes: readonly string[]): void {
  const text = graphemes.join('');
  const starts = new Set(signedWords(text).map(([start]) => start));
  if (starts.size === 0) return;
  let place = 0;
  for (const [i, grapheme] of graphemes.entries()) {
    if (starts.has(place)) kinds[i] = kinds[i + 1] ?? null;
    place += grapheme.length;
  }
}

const closingBrackets: Readonly<Record<string, string>> = { '(': ')', '[': ']', '{': '}' };

/**
 * Two brackets run the same way: that of the line when something between them does, else that of the words before
 * them when these agree with what is between. Each for itself, the last one of a line would leave its partner.
 */
function bracketDirections(
  kinds: readonly (Kind | null)[],
  graphemes: readonly string[],
  line: TextDirection,
): Map<number, TextDirection> {
  const found = new Map<number, TextDirection>();
  const open: { closing: string; at: number; before: TextDirection; inside: Set<TextDirection> }[] = [];
  let lastLetter = line;
  for (const [i, grapheme] of graphemes.entries()) {
    const kind = kinds[i];
    const closing = closingBrackets[grapheme];
    if (kind && kind !== 'number') lastLetter = kind;
    if (kind) for (const { inside } of open) inside.add(lastLetter);
    if (closing) open.push({ closing, at: i, before: lastLetter, inside: new Set() });
    const opened = open.findLastIndex(bracket => bracket.closing === grapheme);
    const pair = open[opened];
    if (!pair) continue;
    open.splice(opened);
    if (pair.inside.size === 0) continue;
    const direction = pair.inside.has(line) ? line : pair.before;
    found.set(pair.at, direction).set(i, direction);
  }
  return found;
}

/** For a text whose letters are elements of their own: without their runs they would lose their places. */
export function bidiRuns(text: string, fallback: TextDirection = 'ltr'): DirectionRuns {
  const dir = firstStrongDirection(text, fallback);
  const graphemes = lettersOf(text);
  const runs: DirectionRun[] = [];
  for (const [i, direction] of directionsIn(graphemes, dir).entries()) {
    const run = runs.at(-1);
    if (run?.dir === direction) run.graphemes.push(graphemes[i]!);
    else runs.push({ dir: direction, graphemes: [graphemes[i]!] });
  }
  return { dir, runs };
}

export interface SvgTextDirection {
  direction: TextDirection;
  textAnchor: 'start' | 'middle' | 'end';
}

const svgStrong =
  /([\u0590-\u06ff\ufb1d-\ufdff\ufe70-\ufeff])|[A-Za-z\u00c0-\u024f\u0370-\u03ff\u0400-\u04ff]/;

/** Drawings place a text by an edge, and its start is on the right when it runs to the left. */
export function svgTextDirection(text: string, align: 'left' | 'right' | 'middle'): SvgTextDirection {
  const direction = svgStrong.exec(text)?.[1] ? 'rtl' : 'ltr';
  if (align === 'middle') return { direction, textAnchor: 'middle' };
  return { direction, textAnchor: (align === 'left') === (direction === 'ltr') ? 'start' : 'end' };
}

/** For a name or a text that a sentence only mentions: one line, which tells by its dots that there is more. */
export function shortenText(text: string, limit = 28): string {
  const line = text.trim().replace(/\s+/g, ' ');
  return line.length > limit ? `${cutText(line, limit - 1).trimEnd()}…` : line;
}
