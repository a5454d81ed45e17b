import { type CSSProperties, Fragment, type ReactNode } from 'react';
import { directionsIn, lettersOf, type TextDirection } from '@/core/model/text/textDirection';
import { runStyle } from './RichText';
import { lineDirection, type RichRun, runsText } from './richRuns';

interface SplitLettersProps {
  runs: readonly RichRun[];
  /** Class of every letter; `-text`, `-word` and `-gap` are added for what holds them. */
  className: string;
  /** The letters after this one don't wait any longer than it does. */
  cap?: number;
}

/**
 * Letters in boxes of their own are no letters to the browser when it puts a line in order. These marks, which nobody
 * sees, tell it which way the line runs beside a word.
 */
const marks: Record<TextDirection, string> = { rtl: '\u200f', ltr: '\u200e' };

/** Chinese and Japanese are written without blanks: a line may end after each sign, but no comma begins one. */
const sign = '\\p{sc=Han}\\p{sc=Hiragana}\\p{sc=Katakana}';
const opening = '\\p{Ps}\\p{Pi}';
const wideClosing = '、。！，．：；？％ー';
const closing = `\\p{Pe}\\p{Pf}\\p{M}!?.,:;%…${wideClosing}`;
const pieces = new RegExp(
  `\\s+|[${opening}]*[${sign}][${closing}]*|(?:(?![${opening}]*[${sign}])\\S)+`,
  'gu',
);
const hasSign = new RegExp(`[${sign}]`, 'u');
const closes = new RegExp(`^[${closing}]`, 'u');
const mayPart = (before: string, after: string): boolean =>
  (hasSign.test(before) || hasSign.test(after)) && !closes.test(after);

/** What is written to the name after it, and where that ends which is written to the one before it. */
const joinedBefore = new RegExp(`[^\\s${sign}${wideClosing}]*$`, 'u');
const endOfJoined = new RegExp(`\\s|[${opening}]*[${sign}]|$`, 'u');

/** In letters; a longer one goes on in the next line, as a sentence does. */
const longestWhole = 24;

/** A name goes to the next line as a whole, with the comma or the sign that is written to it. */
function partsOf({ text, values = [] }: RichRun): { text: string; whole: boolean }[] {
  const parts: { text: string; whole: boolean }[] = [];
  let read = 0;
  for (const [start, end] of values) {
    const from = Math.max(read, text.slice(0, start).search(joinedBefore));
    const to = end + text.slice(end).search(endOfJoined);
    if (to <= read) continue;
    parts.push({ text: text.slice(read, from), whole: false });
    parts.push({ text: text.slice(from, to), whole: to - from <= longestWhole });
    read = to;
  }
  return [...parts, { text: text.slice(read), whole: false }];
}

interface Piece {
  text: string;
  run: RichRun;
}

const isBlank = (text: string): boolean => /^\s/.test(text);

/** What stays on one line: each blank, and what stands between two, also where its colour changes before a comma. */
function unbroken(runs: readonly RichRun[]): Piece[][] {
  const lines: Piece[][] = [];
  let goesOn = false;
  for (const run of runs)
    for (const { text: part, whole } of partsOf(run)) {
      let isWithin = false;
      for (const text of part.match(pieces) ?? []) {
        const parts = isBlank(text) && !whole;
        const last = lines.at(-1)?.at(-1);
        if (last && goesOn && !parts && (isWithin || !mayPart(last.text, text)))
          lines.at(-1)!.push({ text, run });
        else lines.push([{ text, run }]);
        goesOn = !parts;
        isWithin = whole;
      }
    }
  return lines;
}

/** A text whose every letter is an element with its number in `--i`, so that a look can animate one after another. */
export function SplitLetters({ runs, className, cap = 90 }: SplitLettersProps) {
  const dir = lineDirection(runs);
  const directions = directionsIn(lettersOf(runsText(runs)), dir);
  let place = 0;
  let count = 0;

  const gap = (blanks: string): ReactNode => {
    place += lettersOf(blanks).length;
    return <span className={`${className}-gap`}> </span>;
  };

  /** "ב-21:00" turns in the middle, and a comma may belong to the line rather than to the name before it. */
  const word = (text: string): ReactNode => {
    const parts: { dir: TextDirection; letters: ReactNode[] }[] = [];
    for (const letter of lettersOf(text)) {
      const direction = directions[place++] ?? dir;
      if (parts.at(-1)?.dir !== direction) parts.push({ dir: direction, letters: [] });
      const index = count++;
      parts.at(-1)!.letters.push(
        <span key={index} className={className} style={{ '--i': Math.min(index, cap) } as CSSProperties}>
          {letter}
        </span>,
      );
    }
    return parts.map((part, i) => (
      <Fragment key={i}>
        {marks[part.dir]}
        <span className={`${className}-word`} dir={part.dir}>
          {part.letters}
        </span>
        {marks[part.dir]}
      </Fragment>
    ));
  };

  return (
    <span className={`${className}-text`} dir={dir}>
      {unbroken(runs).map((pieces, i, all) => (
        <Fragment key={i}>
          {/* The marks beside the letters leave no place for a break. */}
          {i > 0 && !isBlank(pieces[0]!.text) && !isBlank(all[i - 1]![0]!.text) && <wbr />}
          {/* Between two boxes a line may break, also in the middle of a word. */}
          <span style={isBlank(pieces[0]!.text) ? { display: 'contents' } : { whiteSpace: 'nowrap' }}>
            {pieces.map(({ text, run }, j) => (
              <span key={j} style={{ display: 'contents', ...runStyle(run) }}>
                {isBlank(text) ? gap(text) : word(text)}
              </span>
            ))}
          </span>
        </Fragment>
      ))}
    </span>
  );
}
