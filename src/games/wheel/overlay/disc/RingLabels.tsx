import { firstStrongDirection } from '@/core/model/text/textDirection';
import { truncateLabel } from '../drawing';
import { labelLines } from './labelLines';

interface RingLabelsProps {
  segments: readonly string[];
  odds: readonly number[] | null;
  count: number;
}

const longest = 14;
/** Below this size a label that has several words is written on several lines. */
const readable = 8;

/** Labels that run around a ring, so that the winner's can be read at the top as it stands. */
export function RingLabels({ segments, odds, count }: RingLabelsProps) {
  const radius = odds ? 73 : 77;
  const room = ((2 * Math.PI * radius) / count) * 0.82;
  const sizeOf = (lines: readonly string[]) =>
    Math.min(13, room / 0.58 / Math.max(1, ...lines.map(line => [...line].length)));
  return segments.map((segment, index) => {
    const label = truncateLabel(segment, longest);
    const lines = sizeOf([label]) < readable ? labelLines(label) : [label];
    const size = Math.min(sizeOf(lines), 30 / lines.length);
    return (
      <g key={index} transform={`rotate(${((index + 0.5) * 360) / count})`}>
        {lines.map((line, place) => (
          <text
            key={place}
            className="wh-label"
            y={(place - (lines.length - 1) / 2) * size - radius}
            fontSize={size}
            direction={firstStrongDirection(label)}
          >
            {line}
          </text>
        ))}
        {odds && (
          <text className="wh-label wh-odds" y={-89} fontSize={5.5} direction="ltr">
            {Math.round(odds[index] ?? 0)}%
          </text>
        )}
      </g>
    );
  });
}
