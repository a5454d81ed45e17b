import type { CSSProperties, ReactNode } from 'react';
import { signedWords } from '@/core/model/text/textDirection';
import { lineDirection, type RichRun } from './richRuns';
import { StreamersWords } from './StreamersWords';
import { withPrefixes } from './textParts';

export const runStyle = ({ bold, color }: RichRun): CSSProperties => ({
  fontWeight: bold ? 900 : undefined,
  color: color ?? undefined,
});

interface RichTextProps {
  runs: readonly RichRun[];
  className?: string;
  /** Words go to the next line whole, also long ones. */
  whole?: boolean;
}

export function RichText({ runs, className, whole = false }: RichTextProps) {
  return (
    <span className={className} dir={lineDirection(runs)}>
      {runs.map((run, index) => (
        <span key={index} className="tx-run" style={runStyle(run)}>
          {piecesOf(run, whole)}
        </span>
      ))}
    </span>
  );
}

/**
 * A viewer's name has a direction of its own: it must turn neither the sentence nor the number that follows. A
 * command or a handle keeps its sign in front.
 */
function piecesOf({ text, values = [] }: RichRun, whole: boolean): ReactNode {
  const signs = signedWords(text).filter(
    ([start, end]) => !values.some(value => start < value[1] && value[0] < end),
  );
  const pieces: ReactNode[] = [];
  const wordsOf = (words: string) =>
    whole ? withPrefixes(words) : <StreamersWords key={`words ${pieces.length}`} text={words} />;
  let read = 0;
  for (const [start, end] of [...values, ...signs].sort(([one], [other]) => one - other)) {
    pieces.push(wordsOf(text.slice(read, start)), <bdi key={start}>{text.slice(start, end)}</bdi>);
    read = end;
  }
  return [...pieces, wordsOf(text.slice(read))];
}
