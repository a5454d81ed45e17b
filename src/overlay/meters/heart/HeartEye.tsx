/*
 * Draws one eye around its own origin and moves it to `x`, 12 above the middle of the face; the
 * mood alone picks the drawing.
 */
import { starPath } from '../starPath';
import { faceInk, type HeartMood } from './heartShape';

/**
 * `as const` keeps 'round' a literal, which `strokeLinecap` asks for when this is spread into a
 * path.
 */
const line = { fill: 'none', stroke: faceInk, strokeWidth: 5, strokeLinecap: 'round' } as const;

export function HeartEye({ x, mood }: { x: number; mood: HeartMood }) {
  return <g transform={`translate(${x} -12)`}>{drawingOf(mood)}</g>;
}

function drawingOf(mood: HeartMood) {
  switch (mood) {
    // y points down, so a control point at 10 lets the lid sag, while the -13 of 'joy' arches it.
    case 'sleepy':
      return <path d="M-11 0Q0 10 11 0" {...line} />;
    case 'joy':
      return <path d="M-11 5Q0 -13 11 5" {...line} />;
    case 'star':
      return (
        <path
          className="hm-star"
          d={starPath(0, 0, 13)}
          fill="#ffd23f"
          stroke={faceInk}
          strokeWidth={2.4}
          strokeLinejoin="round"
        />
      );
    // 'smile' and 'grin' both end here and differ only in the mouth.
    default:
      return (
        <g className="hm-blink">
          <ellipse rx={8.5} ry={11.5} fill={faceInk} />
          <circle cx={3} cy={-4.5} r={3.4} fill="#fff" />
          <circle cx={-3} cy={4.5} r={1.7} fill="#fff" />
        </g>
      );
  }
}
