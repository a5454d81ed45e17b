import { DesignLayer } from './DesignLayer';

interface BreathingBloomProps {
  cx: number;
  cy: number;
  r: number;
  /** The id of the gradient. */
  gradient: string;
  opacity: number;
}

/** A light behind or over a drawing that comes and goes. */
export const BreathingBloom = ({ cx, cy, r, gradient, opacity }: BreathingBloomProps) => (
  <DesignLayer className="gd-breathe" x={cx - r} y={cy - r} w={2 * r} h={2 * r}>
    <circle cx={cx} cy={cy} r={r} fill={`url(#${gradient})`} opacity={opacity} />
  </DesignLayer>
);
