import { RingShape } from './RingShape';
import { VesselFigure } from './VesselFigure';
import './GoalShape.css';

export interface ShapeProps {
  kind: string;
  /** The fill in percent. */
  pct: number;
  /** As `#rrggbb`. */
  color: string;
  /** Written on the shape. */
  label: string;
}

/** A figure that fills, in the box around it. */
export function GoalShape({ pct, ...shape }: ShapeProps) {
  const Figure = shape.kind === 'ring' ? RingShape : VesselFigure;
  return (
    <div className="x-shape">
      <Figure {...shape} pct={Math.min(100, Math.max(0, pct))} />
    </div>
  );
}
