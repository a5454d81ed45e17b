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

/** In letters; a longer one goes on in the next line, as a sentence does. */
const longestWhole = 24;

/** A name goes to the next line as a whole, with the comma or the sign that is written to it. */
function partsOf({ text, values = [] }: RichRun): { text: string; whole: boolean }[] {
  const parts: { text: string; whole: boolean }[] = [];
  let read = 0;
  for (const [start, end] of values) {
    const from = Math.max(read, text.slice(0, start).search(/\S*$/));
    const to = end + text.slice(end).search(/\s|$/);
    if (to <= read) continue;
    parts.push({ text: text.slice(read, from), whole: false });
    parts.push({ text: text.slice(from, to), whole: to - from <= longestWhole });
    read = to;
  }
  return [...parts, { text: text.slice(read), whole: false }];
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
    return (
      // Between two boxes a line may break, also in the middle of a word.
      <span style={{ whiteSpace: 'nowrap' }}>
        {parts.map((part, i) => (
          <Fragment key={i}>
            {marks[part.dir]}
            <span className={`${className}-word`} dir={part.dir}>
              {part.letters}
            </span>
            {marks[part.dir]}
          </Fragment>
        ))}
      </span>
    );
  };

  return (
    <span className={`${className}-text`} dir={dir}>
      {runs.map((run, i) => (
        <span key={i} style={{ display: 'contents', ...runStyle(run) }}>
          {partsOf(run).map(({ text, whole }, j) => (
            <span key={j} style={whole ? { whiteSpace: 'nowrap' } : { display: 'contents' }}>
              {(text.match(/\s+|\S+/g) ?? []).map((piece, k) => (
                <Fragment key={k}>{/\s/.test(piece) ? gap(piece) : word(piece)}</Fragment>
              ))}
            </span>
          ))}
        </span>
      ))}
    </span>
  );
}
