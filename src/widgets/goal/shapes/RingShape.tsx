/*
 * Draws one ring twice from the same function: blurred in the glow at whole percents, and sharply
 * on top at the exact fill. At 37.6 the glow is worked out for 37, so it stays the same until 38.
 * The gradient of the arc turns with it, so its white end lies at the top, where the arc begins.
 */
import { useDrawingId } from '@/overlay/meters/useDrawingId';
import type { ShapeProps } from './GoalShape';
import { ShapeGlow } from './ShapeGlow';
import { ShapeLabel } from './ShapeLabel';

const viewBox = '0 0 200 200';
/**
 * The length of the whole ring, about 477.5 units. A fill of 37 gives a dash of about 176.7, and a
 * gap as long as the ring keeps a second dash from showing.
 */
const around = 2 * Math.PI * 76;

/** A ring that closes, from the top clockwise. */
export function RingShape({ pct, color, label }: ShapeProps) {
  const id = useDrawingId('gr');
  const whole = Math.floor(pct);
  const drawing = (fill: number) => (
    <>
      <circle
        cx={100}
        cy={100}
        r={76}
        fill="#150c24"
        fillOpacity={0.55}
        stroke="#fff"
        strokeOpacity={0.12}
        strokeWidth={16}
      />
      <circle
        className="x-ring-arc"
        cx={100}
        cy={100}
        r={76}
        fill="none"
        stroke={`url(#${id}arc)`}
        strokeWidth={16}
        strokeLinecap="round"
        // An arc of no length would still show its round ends.
        strokeOpacity={fill > 0 ? 1 : 0}
        strokeDasharray={`${(around * fill) / 100} ${around}`}
        transform="rotate(-90 100 100)"
      />
      <ShapeLabel y={112}>{label}</ShapeLabel>
    </>
  );
  return (
    <>
      <ShapeGlow id={id} color={color} viewBox={viewBox} pct={whole}>
        {drawing(whole)}
      </ShapeGlow>
      <svg className="x-shape-main" viewBox={viewBox} aria-hidden="true">
        <linearGradient id={`${id}arc`} x1="1" x2="0">
          <stop stopColor="#fff" />
          <stop offset="25%" stopColor={color} />
        </linearGradient>
        {drawing(pct)}
      </svg>
    </>
  );
}
