/*
 * Draws a bingo card as a grid of cells, puts a stamp on each cell that is done, and lays one SVG
 * over the grid for the closed lines. The SVG is stretched to a box of 100 by 100, which is why
 * strikes can be placed in percent of the grid. Keys of stamps and strikes hold the round's id and
 * the time of marking or closing, so a new game or a cell marked again mounts fresh elements
 * instead of reusing the old ones.
 */
import type { CSSProperties, ReactNode } from 'react';
import { formatNumber } from '@/core/model/text/numbers';
import { GiftImage } from '@/overlay/party/GiftImage';
import { FittedText } from '@/overlay/text/FittedText';
import type { BingoCellState, BingoState } from '../rules';
import { Stamp } from './Stamp';
import { Strike } from './Strike';

interface BingoGridProps {
  state: BingoState;
  /**
   * A theme that has no stamp of its own gets the neon one.
   */
  theme: string;
}

export function BingoGrid({ state: { id, size, cells, lines, last }, theme }: BingoGridProps) {
  return (
    // Of 16 cells none has room for as long a text as it may have, and of 25 none for a long word.
    <div
      className="bg-grid"
      style={{ '--size': size } as CSSProperties}
      data-meant={size > 3 ? 'small' : undefined}
    >
      {cells.map((cell, place) => (
        <BingoCell key={place} cell={cell} size={size}>
          {cell.done && <Stamp key={`${id} ${cell.at}`} theme={theme} isNew={place === last} />}
        </BingoCell>
      ))}
      {lines.length > 0 && (
        <svg className="bg-strikes" viewBox="0 0 100 100" preserveAspectRatio="none" aria-hidden="true">
          {lines.map(line => (
            <Strike key={`${id} ${line.id} ${line.at}`} line={line.id} size={size} />
          ))}
        </svg>
      )}
    </div>
  );
}

interface BingoCellProps {
  cell: BingoCellState;
  size: number;
  children: ReactNode;
}

function BingoCell({ cell, size, children }: BingoCellProps) {
  const { label, kind, gift, image, need, have, done } = cell;
  // A gift cell for which no gift is chosen has no picture, so its progress moves below the label.
  const hasPicture = kind === 'gift' && gift !== '';
  // A cell that needs only one has nothing to count. The check also keeps a need of 0 out of the
  // division in Progress.
  const progress = !done && need > 1 && <Progress have={have} need={need} />;
  return (
    <div className="bg-cell" data-done={done ? '' : undefined} data-own-color="">
      <div className="bg-what">
        {hasPicture && (
          <div className="bg-gift">
            <GiftImage name={gift} image={image} size={pictureSizes[size] ?? 20} />
            {progress}
          </div>
        )}
        <FittedText text={label} className="bg-label" />
        {!hasPicture && progress}
      </div>
      {children}
    </div>
  );
}

/** In frame units, by the size of the card: below a larger one there would be no room for words. */
const pictureSizes: Readonly<Record<number, number>> = { 4: 16, 5: 11 };

/**
 * With 3 of 10 the bar is scaled to 0.3. The fixed direction keeps the count before the slash on a
 * right-to-left page.
 */
const Progress = ({ have, need }: Pick<BingoCellState, 'have' | 'need'>) => (
  <span className="bg-progress" dir="ltr">
    <i>
      <i style={{ transform: `scaleX(${have / need})` }} />
    </i>
    {formatNumber(have)}/{formatNumber(need)}
  </span>
);
