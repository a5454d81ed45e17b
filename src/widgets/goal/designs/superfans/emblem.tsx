/*
 * Shapes of the super fan emblem: a shield given as bare path data, and a crown and a star that
 * come painted. Both painted parts fill themselves from the gradient `${id}gold`, so
 * `SuperfanGradients` has to be drawn with the same id.
 */
import { starPath } from '@/overlay/meters/starPath';

/** A shield, 62 high at a scale of 1. */
export function crestPath(cx: number, cy: number, scale: number): string {
  // Offsets count from the centre, with y downwards: for a centre of 50, 40 and a scale of 0.5 the
  // tip at 0, -31 lands on `50.0 24.5`.
  const at = (x: number, y: number) => `${(cx + scale * x).toFixed(1)} ${(cy + scale * y).toFixed(1)}`;
  // Left and right points mirror each other; change them in pairs to keep the shield even.
  return `M${at(0, -31)}L${at(24, -22)}L${at(22, 5)}Q${at(18, 23)} ${at(0, 31)}Q${at(-18, 23)} ${at(-22, 5)}L${at(-24, -22)}Z`;
}

interface EmblemPartProps {
  x: number;
  y: number;
  /** Where the gradients are: see `SuperfanGradients`. */
  id: string;
}

/** What a reached goal wears. */
export const Crown = ({ x, y, id }: EmblemPartProps) => (
  <path
    d={`M${x - 14} ${y + 10}L${x - 9} ${y}L${x - 4} ${y + 7}L${x} ${y - 3}L${x + 4} ${y + 7}L${x + 9} ${y}L${x + 14} ${y + 10}Z`}
    fill={`url(#${id}gold)`}
    stroke="#fff6d6"
    strokeWidth={0.8}
    strokeLinejoin="round"
  />
);

interface GoldStarProps extends EmblemPartProps {
  r: number;
  className?: string;
}

export const GoldStar = ({ x, y, r, id, className }: GoldStarProps) => (
  <path
    className={className}
    d={starPath(x, y, r)}
    fill={`url(#${id}gold)`}
    stroke="#fff6d6"
    strokeWidth={0.8}
    strokeLinejoin="round"
  />
);
