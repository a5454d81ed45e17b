import { type ReactNode, useContext } from 'react';
import { MeterSizeContext } from './meterSize';

/** Drawn in the units of the meter, and over its whole size. */
export function MeterDrawing({ className = '', children }: { className?: string; children: ReactNode }) {
  const { w, h } = useContext(MeterSizeContext);
  return (
    <svg className={`mt-drawing ${className}`} viewBox={`0 0 ${w} ${h}`} aria-hidden="true">
      {children}
    </svg>
  );
}
