import type { CSSProperties } from 'react';
import { unitSize } from '@/core/model/text/format';

interface HangmanCellsProps {
  cells: readonly (string | null)[];
  round: number;
}

/** The word: a slot for each letter. Words stay whole where the row breaks. */
export function HangmanCells({ cells, round }: HangmanCellsProps) {
  const size = cells.length > 22 ? 18 : cells.length > 14 ? 24 : 32;
  const words: { place: number; letter: string | null }[][] = [[]];
  for (const [place, letter] of cells.entries())
    if (letter === ' ') words.push([]);
    else words.at(-1)!.push({ place, letter });
  return (
    <div className="hgm-word" style={{ '--hgm-cell': unitSize(size) } as CSSProperties}>
      {words.map(word => (
        <span key={word[0]?.place ?? 'none'} className="hgm-part">
          {word.map(({ place, letter }) => (
            <span
              key={`${round} ${place} ${letter}`}
              className="hgm-cell"
              data-open={letter ? '' : undefined}
            >
              {letter}
            </span>
          ))}
        </span>
      ))}
    </div>
  );
}
