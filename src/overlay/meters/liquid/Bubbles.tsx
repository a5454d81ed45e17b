import type { CSSProperties } from 'react';
import './liquid.css';

interface BubblesProps {
  places: readonly { x: number; r: number }[];
  /** Where they begin, and how far it is from there to the surface. */
  y: number;
  rise: number;
  /** How long one takes, and how long after the one before it starts. */
  seconds: number;
  apart: number;
  /** They rise a single time. */
  once?: boolean;
}

/** Air in a liquid. */
export const Bubbles = ({ places, y, rise, seconds, apart, once }: BubblesProps) => (
  <g className="lq-bubbles" style={{ '--rise': `${-rise}px` } as CSSProperties}>
    {places.map(({ x, r }, i) => (
      <circle
        key={x}
        cx={x}
        cy={y}
        r={r}
        style={{
          animationDuration: `${seconds}s`,
          animationDelay: `${(apart * i).toFixed(2)}s`,
          animationIterationCount: once ? 1 : 'infinite',
        }}
      />
    ))}
  </g>
);
