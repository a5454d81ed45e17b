import type { CSSProperties, ReactNode } from 'react';
import { type Box, useDesignBox } from './designBox';

interface DesignLayerProps extends Box {
  className?: string;
  style?: CSSProperties;
  /** Drawn in the coordinates of the main drawing. */
  children: ReactNode;
}

/** A part of the drawing on a layer of its own, which moves by percentages of its own size. */
export function DesignLayer({ x, y, w, h, className = '', style, children }: DesignLayerProps) {
  const { across, down } = useDesignBox();
  const place = { left: across(x), top: down(y), width: across(w), height: down(h) };
  return (
    <div className={`gd-layer ${className}`} style={{ ...place, ...style }} aria-hidden="true">
      <svg className="gd-drawing" viewBox={`${x} ${y} ${w} ${h}`} preserveAspectRatio="none">
        {children}
      </svg>
    </div>
  );
}
