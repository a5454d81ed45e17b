import type { CSSProperties } from 'react';
import { unitSize } from '@/core/model/text/format';

interface HangmanCellsProps {
  cells: readonly (string | null)[];
  round: number;
}

/** In frame units, as in the styles. */
const rowWidth = 300;

/** The word: a slot for each letter. One that went on in the next row would look like two. */
export function HangmanCells({ cells, round }: HangmanCellsProps) {
  const words: { place: number; letter: string | null }[][] = [[]];
  for (const [place, letter] of cells.entries())
    if (letter === ' ') words.push([]);
    else words.at(-1)!.push({ place, letter });
  const usual = cells.length > 22 ? 18 : cells.length > 14 ? 24 : 32;
  // Between the slots there is a fifth of one.
  const longest = Math.max(1, ...words.map(word => 1.2 * word.length - 0.2));
  const size = Math.min(usual, rowWidth / longest);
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
