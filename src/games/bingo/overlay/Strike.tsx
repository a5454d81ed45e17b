import { strikeGeometry } from './strikeGeometry';

/** The line through the cells of a closed row, column or diagonal, drawn from its start. */
export function Strike({ line, size }: { line: string; size: number }) {
  const { x, y, length, angle } = strikeGeometry(line, size);
  return (
    <g transform={`translate(${x} ${y}) rotate(${angle}) translate(${-length / 2} 0)`}>
      <line className="bg-strike bg-strike-edge" x2={length} vectorEffect="non-scaling-stroke" />
      <line className="bg-strike" x2={length} vectorEffect="non-scaling-stroke" />
    </g>
  );
}
