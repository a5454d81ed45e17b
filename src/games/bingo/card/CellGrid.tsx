import type { CSSProperties, ReactNode } from 'react';
import { withHyphens, withSeams } from '@/core/model/text/longWords';
import './card.css';

/** A long word goes on in the next line where it may be parted: five cells stand side by side. */
export const cellLabel = (label: string): string => withHyphens(withSeams(label)) || '—';

/** The cells of a card, as buttons, where they stand on the stream. */
export const CellGrid = ({ size, children }: { size: number; children: ReactNode }) => (
  <div className="bingo-grid" style={{ '--size': size } as CSSProperties}>
    {children}
  </div>
);
