import type { ReactNode } from 'react';

interface TrimmedProps {
  /** The edges of the vessel around it. */
  area: { left: number; right: number; top: number; bottom: number };
  children: ReactNode;
}

/** So much is hidden by a vessel's outline. */
const hidden = 1.2;

/**
 * What moves inside a vessel, cut off a hair before its edges: older browsers would draw the vessel's box in thin lines
 * beside it, where the clip that gives it its shape leaves half a pixel over.
 */
export function Trimmed({ area, children }: TrimmedProps) {
  const [x, y] = [area.left + hidden, area.top + hidden];
  const [width, height] = [area.right - hidden - x, area.bottom - hidden - y];
  return (
    <svg {...{ x, y, width, height }} viewBox={`${x} ${y} ${width} ${height}`} aria-hidden="true">
      {children}
    </svg>
  );
}
