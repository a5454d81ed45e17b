/*
 * Draws the same seven labels on keys of five sizes, one row for each size, to show how
 * `DeckKeyFace` fits long words and both writing directions.
 */
import type { CSSProperties } from 'react';
import { DeckKeyFace } from './DeckKeyFace';

const labels = [
  'מחיאות כפיים',
  'GoldenWarrior_77',
  'Background music',
  'שלום ל-Instagram',
  'Verantwortungsbewusst',
  'ההתמודדויותיהם',
  'достопримечательность',
];

/** From a large phone with few keys to a small one with many. */
const cells = [140, 96, 84, 64, 46];

/**
 * Even places get an icon and odd ones none, so a label's place decides whether it shares its key.
 */
export const LongLabels = () =>
  cells.map(cell => (
    <div key={cell} style={{ display: 'flex', gap: 6, marginBottom: 6 }}>
      {labels.map((label, place) => (
        <div
          key={label}
          style={{ '--cell': `${cell}px`, position: 'relative', width: cell, height: cell } as CSSProperties}
        >
          <DeckKeyFace button={{ label, icon: place % 2 ? '' : '👏', color: '', image: '' }} />
        </div>
      ))}
    </div>
  ));
