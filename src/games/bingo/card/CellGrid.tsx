import type { CSSProperties, ReactNode } from 'react';
import './card.css';

/** The cells of a card, as buttons, where they stand on the stream. */
export const CellGrid = ({ size, children }: { size: number; children: ReactNode }) => (
  <div className="bingo-grid" style={{ '--size': size } as CSSProperties}>
    {children}
  </div>
);
