import type { CSSProperties } from 'react';
import { ClipFront } from './ClipFront';

interface ClipPlaceProps {
  title: string;
  hint: string;
  /** Where the words stand: two such places may lie on each other. */
  at: 'top' | 'bottom';
  /** Red, green and blue; without them it has the theme's colour. */
  rgb?: string;
}

/** Where clips will play, for whoever arranges the overlay. */
export const ClipPlace = ({ title, hint, at, rgb }: ClipPlaceProps) => (
  <div className="clip-place" data-at={at} data-noglow="" style={{ '--clip-rgb': rgb } as CSSProperties}>
    <ClipFront>
      <strong>{title}</strong>
      <span>{hint}</span>
    </ClipFront>
  </div>
);
