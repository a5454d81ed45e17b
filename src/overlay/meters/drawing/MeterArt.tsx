import type { HTMLAttributes, ReactNode } from 'react';
import { FitBox } from '@/overlay/fitting/FitBox';
import { type MeterSize, MeterSizeContext } from './meterSize';
import './drawing.css';

interface MeterArtProps extends Omit<HTMLAttributes<HTMLDivElement>, 'size'> {
  size: MeterSize;
  /** What it is, for those who can't see it. */
  label: string;
  children: ReactNode;
  [mark: `data-${string}`]: unknown;
}

/**
 * A meter that is drawn for one size and fills its box. It is made of `MeterDrawing`s that lie on one another. What
 * moves all the time stands in an element `mt-layer` with drawings of its own: so the rest isn't painted again.
 */
export const MeterArt = ({ size, label, className = '', children, ...marks }: MeterArtProps) => (
  <FitBox size={size}>
    <MeterSizeContext value={size}>
      <div {...marks} className={`mt ${className}`} role="img" aria-label={label} data-panel="">
        {children}
      </div>
    </MeterSizeContext>
  </FitBox>
);
