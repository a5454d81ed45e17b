import type { CSSProperties, ReactNode } from 'react';
import type { RichRun } from './richText';

export const runStyle = ({ bold, color }: RichRun): CSSProperties => ({
  fontWeight: bold ? 900 : undefined,
  color: color ?? undefined,
});

export function RichText({ runs, className }: { runs: readonly RichRun[]; className?: string }) {
  return (
    <span className={className} dir="auto">
      {runs.map((run, index) => (
        <span key={index} style={runStyle(run)}>
          {withValuesApart(run)}
        </span>
      ))}
    </span>
  );
}

/** A viewer's name has a direction of its own: it must turn neither the sentence nor the number that follows. */
function withValuesApart({ text, values = [] }: RichRun): ReactNode {
  const pieces: ReactNode[] = [];
  let read = 0;
  for (const [start, end] of values) {
    pieces.push(text.slice(read, start), <bdi key={start}>{text.slice(start, end)}</bdi>);
    read = end;
  }
  return [...pieces, text.slice(read)];
}
