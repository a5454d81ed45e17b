/*
 * Draws the unmoving SVG parts of a wheel for one of three kinds, all centred on the origin.
 * `BareWheel` places them in a layer above its turning disc, so the rings and the hub cover the
 * edges and the middle of the slices.
 */
import { useId } from 'react';
import type { WheelThemeRow } from '@/games/wheel/themes';
import { Metal } from './Metal';

export type BareKind = NonNullable<WheelThemeRow['bare']>;

/** What stands still around and in the middle of a wheel without a background. */
export function BareFrame({ kind }: { kind: BareKind }) {
  // The id differs between instances, so two wheels on a page don't share a gradient.
  const id = useId();
  const metal = `url(#${id})`;
  switch (kind) {
    case 'ring':
      return (
        <>
          <Metal id={id} />
          <circle r="99.5" className="wh-steel-edge" />
          <circle r="99.5" className="wh-steel" stroke={metal} />
          <circle r="57" className="wh-steel-inner" stroke={metal} />
        </>
      );
    case 'pop':
      return (
        <>
          <circle r="99" className="wh-pop-black" />
          <circle r="98.4" className="wh-pop-white" />
          <circle r="19" className="wh-pop-hub" />
          <path className="wh-pop-star" d={star(5, 13, 5.6)} />
        </>
      );
    case 'glass':
      return (
        <>
          <circle r="97.5" className="wh-lead" />
          <circle r="99.8" className="wh-gilt" />
          <circle r="17" className="wh-glass-hub" />
          {Array.from({ length: 8 }, (_, index) => (
            <ellipse
              key={index}
              cy="-9"
              rx="3"
              ry="6.4"
              className="wh-petal"
              transform={`rotate(${index * 45})`}
            />
          ))}
          <circle r="2.6" className="wh-glass-heart" />
        </>
      );
  }
}

/**
 * Corners alternate between the outer and the inner radius, clockwise from the top; y is negated
 * because it grows downwards in SVG. For `star(5, 13, 5.6)` there are ten corners, 36 degrees
 * apart: the first is `0.00 -13.00`, the second `3.29 -4.53`.
 */
function star(points: number, outer: number, inner: number): string {
  const corners = Array.from({ length: 2 * points }, (_, index) => {
    const angle = (index * Math.PI) / points;
    const radius = index % 2 ? inner : outer;
    return `${(radius * Math.sin(angle)).toFixed(2)} ${(-radius * Math.cos(angle)).toFixed(2)}`;
  });
  return `M${corners.join('L')}Z`;
}
