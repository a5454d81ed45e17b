import type { ReactNode } from 'react';

interface ShapeGlowProps {
  id: string;
  /** For shapes outside of a goal, which has a colour of its own for its light. */
  color: string;
  viewBox: string;
  /** The fill in whole percent: the fuller, the brighter. */
  pct: number;
  children: ReactNode;
}

/** The light that a shape throws: its outline, blurred and in one colour. It is worked out only at whole percents. */
export function ShapeGlow({ id, color, viewBox, pct, children }: ShapeGlowProps) {
  const strength = 6 + (pct / 100) * 18;
  return (
    <svg className="x-shape-glow" viewBox={viewBox} data-glow-part="art" aria-hidden="true">
      <filter id={`${id}light`} x="-50%" y="-50%" width="200%" height="200%">
        <feGaussianBlur in="SourceAlpha" stdDeviation={strength / 3} result="light" />
        <feFlood style={{ floodColor: `var(--x-glow-color, ${color})` }} />
        <feComposite operator="in" in2="light" />
      </filter>
      <g filter={`url(#${id}light)`}>{children}</g>
    </svg>
  );
}
