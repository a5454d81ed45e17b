/*
 * Paints two stems, then the leaves placed by `wreathLeaves`, then a red bow, all in one box of
 * 100 by 100. Later shapes cover earlier ones, so the bow has to come last to hide where the stems
 * meet at the bottom.
 */
import { mixColors } from '@/core/model/text/format';
import { wreathLeaves } from './wreathLeaves';

/** A laurel wreath that fills what it stands in, around a face. */
export function LaurelWreath({ color }: { color: string }) {
  // For leaves whose `outer` is false, four on either side; the others take `color` unmixed.
  const inner = mixColors(color, '#000000', 0.45);
  const edge = mixColors(color, '#000000', 0.65);
  return (
    <svg className="lb-wreath" data-glow-part="art" viewBox="0 0 100 100" aria-hidden="true">
      <g fill="none" stroke={edge} strokeWidth="2" strokeLinecap="round">
        <path d="M50 93C22 92 6 70 8 44 9 33 14 23 21 16" />
        <path d="M50 93c28-1 44-23 42-49-1-11-6-21-13-28" />
      </g>
      {wreathLeaves.map(({ x, y, turn, outer }) => (
        <ellipse
          key={`${x} ${y}`}
          rx="3.3"
          ry="7.6"
          fill={outer ? color : inner}
          stroke={edge}
          strokeWidth="0.8"
          transform={`translate(${x.toFixed(2)} ${y.toFixed(2)}) rotate(${turn})`}
        />
      ))}
      <g fill="#8c1d2c" stroke="#4d0d16" strokeWidth="0.8" strokeLinejoin="round">
        <path d="m49 93-13-6 2 12zM51 93l13-6-2 12z" />
        <circle cx="50" cy="93" r="3.6" />
      </g>
    </svg>
  );
}
