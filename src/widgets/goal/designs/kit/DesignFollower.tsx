/*
 * Moves a layer over the drawing by a distance in drawing units and, if asked, turns it. The units
 * come from the surrounding DesignArt, which provides the size.
 */
import type { ReactNode } from 'react';
import { type Spot, useDesignBox } from './designBox';

interface DesignFollowerProps {
  dx?: number;
  /** In degrees, about the origin. */
  rotate?: number;
  origin?: Spot;
  children: ReactNode;
}

/** A layer that travels with the fill. */
export function DesignFollower({ dx = 0, rotate, origin, children }: DesignFollowerProps) {
  const { across, down } = useDesignBox();
  // Rounded to two decimals without trailing zeros, so 12.3456 becomes 12.35. Standing after the
  // shift, the turn does not bend the direction of travel.
  const turn = rotate === undefined ? '' : ` rotate(${Number(rotate.toFixed(2))}deg)`;
  const style = {
    transform: `translateX(${across(dx)})${turn}`,
    transformOrigin: origin && `${across(origin.x)} ${down(origin.y)}`,
  };
  return (
    <div className="gd-layer gd-whole gd-move" style={style} aria-hidden="true">
      {children}
    </div>
  );
}
