import type { CSSProperties, ReactNode } from 'react';
import { streamersWords } from '@/overlay/text/textParts';
import './card.css';

/** A long word goes on in the next line where it may be parted: five cells stand side by side. */
export const cellLabel = (label: string): string => streamersWords(label) || '—';

/** The cells of a card, as buttons, where they stand on the stream. */
export const CellGrid = ({ size, children }: { size: number; children: ReactNode }) => (
  <div className="bingo-grid" style={{ '--size': size } as CSSProperties}>
    {children}
  </div>
);
