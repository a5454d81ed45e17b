/*
 * Draws the older design with a podium: up to three rows in rings, then the others as plain rows
 * numbered from four. Both parts get their rows from one ranked array, whose order decides the
 * places. The rings are drawn in another order than they are ranked in, so a ring looks its place
 * up in that array again.
 */
import type { CSSProperties } from 'react';
import { formatNumber } from '@/core/model/text/numbers';
import { Face } from '@/overlay/art/Face';
import { RankedRows } from '@/overlay/rankedRows/RankedRows';
import { NameLine } from '@/overlay/text/NameLine';
import { TextLine } from '@/overlay/text/TextLine';
import type { LeaderRow } from '../rules';

interface RingsBoardProps {
  rows: readonly LeaderRow[];
  title: string;
  /** Of a place from 0 on; only the first three have one. */
  colorOf: (index: number) => string | undefined;
  isFull: boolean;
}

const idOf = ({ id }: LeaderRow) => id;

/** The first three side by side in rings, the leader in the middle and highest; the others below. */
export function RingsBoard({ rows, title, colorOf, isFull }: RingsBoardProps) {
  // Places that nobody holds come out undefined, and others is empty with three rows or fewer.
  const [first, second, third, ...others] = rows;
  const [leading, beside] = isFull ? [36, 28] : [46, 36];
  // Order on the screen, from side to side. With two rows the filter leaves second and first, with
  // one just the leader.
  const inRings = [second, first, third].filter(row => row !== undefined);
  return (
    <>
      <div className="ob-head">
        <TextLine text={title} keep={12} />
      </div>
      <RankedRows rows={inRings} keyOf={idOf} className="ob-rings">
        {row => {
          // The index within inRings would be wrong here: the second place is drawn first but has
          // to show 2. The search goes by object identity, so inRings must hold the very objects
          // of rows, not copies.
          const index = rows.indexOf(row);
          const color = colorOf(index) ?? '#ffffff';
          return (
            <div className="ob-ring" data-place={index + 1} style={{ '--ob-rank': color } as CSSProperties}>
              <span className="ob-ring-face">
                <Face user={row} size={index === 0 ? leading : beside} ring={color} />
                <span className="ob-badge" data-own-color="">
                  {index + 1}
                </span>
              </span>
              <NameLine name={row.name} className="ob-name" />
              <TextLine whole text={formatNumber(row.value)} className="ob-value" />
            </div>
          );
        }}
      </RankedRows>
      <RankedRows rows={others} keyOf={idOf} className="ob-rows">
        {(row, index) => (
          <div className="ob-row" data-glow-part="card" data-panel="">
            <span className="ob-number">{index + 4}</span>
            <NameLine name={row.name} className="ob-name" />
            <TextLine whole text={formatNumber(row.value)} className="ob-value" />
          </div>
        )}
      </RankedRows>
    </>
  );
}
