import type { ReactNode } from 'react';
import { useDisplayFont } from './useDisplayFont';
import './designs.css';

interface DesignDrawingProps {
  w: number;
  h: number;
  title: string;
  /** Of the numbers, by its id in the font catalogue. */
  font?: string;
  className?: string;
  children: ReactNode;
}

/** A design that is one drawing, as large as it fits. */
export function DesignDrawing({ w, h, title, font, className = '', children }: DesignDrawingProps) {
  const fontFamily = useDisplayFont(font);
  return (
    <svg
      className={`gd-drawing ${className}`}
      viewBox={`0 0 ${w} ${h}`}
      role="img"
      aria-label={title}
      style={{ fontFamily }}
    >
      {children}
    </svg>
  );
}
