import type { CSSProperties, ReactNode } from 'react';
import { unitSize } from '@/core/model/text/format';
import '../party.css';

export interface IconProps {
  /** The width, in frame units. */
  size: number;
}

interface PartyIconProps extends IconProps {
  box: `0 0 ${number} ${number}`;
  /** The height, as a share of the width. */
  ratio?: number;
  className?: string;
  style?: CSSProperties;
  children: ReactNode;
}

/** The frame of the icons beside it. They only decorate: whatever they say stands in words, too. */
export function PartyIcon({ size, box, ratio = 1, className = '', style, children }: PartyIconProps) {
  return (
    <svg
      className={`pk-icon ${className}`}
      viewBox={box}
      aria-hidden="true"
      style={{ width: unitSize(size), height: unitSize(size * ratio), ...style }}
    >
      {children}
    </svg>
  );
}
