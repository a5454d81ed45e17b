/** Which way a text runs. Hebrew and Arabic stand beside Latin names, numbers and emoji in most lines of a stream. */

export type TextDirection = 'rtl' | 'ltr';

/** Consecutive characters that run the same way, in the order in which they are read. */
export interface DirectionRun {
  dir: TextDirection;
  graphemes: string[];
}

export interface DirectionRuns {
  dir: TextDirection;
  runs: DirectionRun[];
}

const rightToLeft = /[\u0590-\u08ff\ufb1d-\ufdff\ufe70-\ufeff]/;
const strong = /[\u0590-\u08ff\ufb1d-\ufdff\ufe70-\ufeff\p{L}]/u;
const letterOrDigit = /[\p{L}\p{Nd}]/u;

/** A name inside a sentence keeps its own direction and leaves that of the sentence alone. */
export const isolateText = (text: string): string => text && `\u2068${text}\u2069`;

export function firstStrongDirection(text: string, fallback: TextDirection = 'ltr'): TextDirection {
  const first = strong.exec(text)?.[0];
  if (first === undefined) return fallback;
  return rightToLeft.test(first) ? 'rtl' : 'ltr';
}

const segmenter = 'Segmenter' in Intl ? new Intl.Segmenter() : null;

/** The characters as people see them: an emoji made of several code points is one. */
export function graphemesOf(text: string): string[] {
  return segmenter ? Array.from(segmenter.segment(text), part => part.segment) : joinCodePoints(text);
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

/** Numbers run from left to right in every language; blanks, signs and emoji follow their neighbours. */
function ownDirection(grapheme: string): TextDirection | null {
  if (rightToLeft.test(grapheme)) return 'rtl';
  return letterOrDigit.test(grapheme) ? 'ltr' : null;
}

/** For a text whose letters are elements of their own: told apart, they would lose their places. */
export function bidiRuns(text: string, fallback: TextDirection = 'ltr'): DirectionRuns {
  const dir = firstStrongDirection(text, fallback);
  const graphemes = graphemesOf(text);
  const own = graphemes.map(ownDirection);

  const following: TextDirection[] = [];
  let next = dir;
  for (let i = own.length - 1; i >= 0; i--) {
    next = own[i] ?? next;
    following[i] = next;
  }

  const runs: DirectionRun[] = [];
  let previous = dir;
  for (const [i, grapheme] of graphemes.entries()) {
    previous = own[i] ?? previous;
    const direction = previous === following[i] ? previous : dir;
    const run = runs.at(-1);
    if (run?.dir === direction) run.graphemes.push(grapheme);
    else runs.push({ dir: direction, graphemes: [grapheme] });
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
