import type { CSSProperties, ReactNode } from 'react';
import { unitSize } from '@/core/model/text/format';
import { formatNumber } from '@/core/model/text/numbers';
import { GiftImage } from '@/overlay/party/GiftImage';
import type { BingoCellState, BingoState } from '../rules';
import { cellTextSize } from './cellText';
import { Stamp } from './Stamp';
import { Strike } from './Strike';

interface BingoGridProps {
  state: BingoState;
  /** Of the texts. */
  scale: number;
  theme: string;
}

export function BingoGrid({ state: { id, size, cells, lines, last }, scale, theme }: BingoGridProps) {
  return (
    <div className="bg-grid" style={{ '--size': size } as CSSProperties}>
      {cells.map((cell, place) => (
        <BingoCell key={place} cell={cell} size={size} scale={scale}>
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

/** The room for all cells together, in frame units. */
const grid = { width: 218, height: 168 };

interface BingoCellProps {
  cell: BingoCellState;
  size: number;
  scale: number;
  children: ReactNode;
}

function BingoCell({ cell, size, scale, children }: BingoCellProps) {
  const { label, kind, gift, image, need, have, done } = cell;
  const picture = kind === 'gift' && gift ? (size === 5 ? 16 : 20) : 0;
  const progress = !done && need > 1 && <Progress have={have} need={need} />;
  const letters = cellTextSize(label, {
    width: grid.width / size - 8,
    height: (grid.height * (1.2 - 0.2 * scale)) / size - 5 - (picture || (progress ? 7 : 0)),
    least: 5,
    most: (size === 3 ? 12 : 10) * scale,
  });
  return (
    <div className="bg-cell" data-done={done ? '' : undefined} data-own-color="">
      <div className="bg-what">
        {picture > 0 && (
          <div className="bg-gift">
            <GiftImage name={gift} image={image} size={picture} />
            {progress}
          </div>
        )}
        <span className="bg-label" style={{ fontSize: unitSize(letters) }}>
          {label}
        </span>
        {picture === 0 && progress}
      </div>
      {children}
    </div>
  );
}

const Progress = ({ have, need }: Pick<BingoCellState, 'have' | 'need'>) => (
  <span className="bg-progress" dir="ltr">
    <i>
      <i style={{ transform: `scaleX(${have / need})` }} />
    </i>
    {formatNumber(have)}/{formatNumber(need)}
  </span>
);
