import type { CSSProperties, ReactNode } from 'react';
import { signedWords } from '@/core/model/text/textDirection';
import { lineDirection, type RichRun } from './richRuns';
import { StreamersWords } from './StreamersWords';

export const runStyle = ({ bold, color }: RichRun): CSSProperties => ({
  fontWeight: bold ? 900 : undefined,
  color: color ?? undefined,
});

export function RichText({ runs, className }: { runs: readonly RichRun[]; className?: string }) {
  return (
    <span className={className} dir={lineDirection(runs)}>
      {runs.map((run, index) => (
        <span key={index} className="tx-run" style={runStyle(run)}>
          {piecesOf(run)}
        </span>
      ))}
    </span>
  );
}

/**
 * A viewer's name has a direction of its own: it must turn neither the sentence nor the number that follows. A
 * command or a handle keeps its sign in front.
 */
function piecesOf({ text, values = [] }: RichRun): ReactNode {
  const signs = signedWords(text).filter(
    ([start, end]) => !values.some(value => start < value[1] && value[0] < end),
  );
  const pieces: ReactNode[] = [];
  let read = 0;
  for (const [start, end] of [...values, ...signs].sort(([one], [other]) => one - other)) {
    pieces.push(
      <StreamersWords key={`${start} before`} text={text.slice(read, start)} />,
      <bdi key={start}>{text.slice(start, end)}</bdi>,
    );
    read = end;
  }
  return [...pieces, <StreamersWords key="end" text={text.slice(read)} />];
}
