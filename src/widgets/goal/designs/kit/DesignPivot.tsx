/*
 * Sets the point about which a layer is transformed, given in drawing units, and leaves the
 * movement itself to the caller, through the ref, a class or a style.
 */
import type { CSSProperties, ReactNode, Ref } from 'react';
import { type Spot, useDesignBox } from './designBox';

interface DesignPivotProps {
  origin: Spot;
  ref?: Ref<HTMLDivElement>;
  className?: string;
  style?: CSSProperties;
  children: ReactNode;
}

/** A layer that turns and grows about a point of the drawing. */
export function DesignPivot({ origin, ref, className = '', style, children }: DesignPivotProps) {
  const { across, down } = useDesignBox();
  // The caller's style is spread after this and can replace it.
  const transformOrigin = `${across(origin.x)} ${down(origin.y)}`;
  return (
    <div
      ref={ref}
      className={`gd-layer gd-whole ${className}`}
      style={{ transformOrigin, ...style }}
      aria-hidden="true"
    >
      {children}
    </div>
  );
}
