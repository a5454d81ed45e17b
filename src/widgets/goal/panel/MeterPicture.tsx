/*
 * Draws small pictures of simple meters from a few SVG strokes, looked up by design id. An id
 * without a drawing leaves the picture empty.
 */
import { defaultGoalColor } from '../goalGlow';

/**
 * The empty part of a meter. It has no width, so each path sets its own: 3 for the thin meters, 8
 * for the bar.
 */
const track = { fill: 'none', stroke: '#ffffff4d', strokeLinecap: 'round' } as const;
/**
 * Laid over the track along the same line, about two thirds of its length: in 'line' it runs from
 * 8 to 50 of 8 to 72, so 42 of 64.
 */
const fill = { ...track, stroke: defaultGoalColor };
/**
 * Stands for a word or number, with the width already set.
 */
const text = { ...track, stroke: '#fff', strokeWidth: 3 };

/** Strokes in place of text: nobody could read it at this size. */
const drawings: Record<string, React.ReactNode> = {
  vertical: (
    <>
      <path d="M40 4V36" {...track} strokeWidth={3} />
      <path d="M40 16V36" {...fill} strokeWidth={3} />
      <path d="M20 16H30" {...text} />
      <path d="M33 13L37 16L33 19Z" fill={defaultGoalColor} />
    </>
  ),
  pill: (
    <>
      <path d="M44 4V36" {...track} strokeWidth={3} />
      <path d="M44 16V36" {...fill} strokeWidth={3} />
      <circle cx={44} cy={16} r={4} fill="#fff" />
      <rect x={14} y={10} width={23} height={12} rx={6} fill="#0d0a14" stroke="#ffffff4d" />
      <path d="M20 16H31" {...text} />
    </>
  ),
  line: (
    <>
      <path d="M8 16H26" {...text} />
      <path d="M8 26H72" {...track} strokeWidth={3} />
      <path d="M8 26H50" {...fill} strokeWidth={3} />
    </>
  ),
  bar: (
    <>
      <rect
        x={3}
        y={6}
        width={74}
        height={28}
        rx={7}
        fill="#0e0a12"
        stroke={defaultGoalColor}
        strokeOpacity={0.6}
      />
      <path d="M12 14H28" {...text} />
      <path d="M14 25H66" {...track} strokeWidth={8} />
      <path d="M14 25H48" {...fill} strokeWidth={8} />
    </>
  ),
};

/** A meter in a few strokes. */
export const MeterPicture = ({ design }: { design: string }) => (
  <svg viewBox="0 0 80 40" width="100%" height="100%" aria-hidden="true">
    {drawings[design]}
  </svg>
);
