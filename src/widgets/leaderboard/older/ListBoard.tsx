/*
 * Draws the plain ranking of the older designs: a head with title and unit, then a row for each
 * viewer with place, face, name and value. Rows are keyed by viewer id, because several viewers
 * may bear one name. The isCard flag moves the panel and glow attributes between the outer box and
 * the single rows, so that they sit on one level at a time.
 */
import type { CSSProperties } from 'react';
import { formatNumber } from '@/core/model/text/numbers';
import { Face } from '@/overlay/art/Face';
import { RankedRows } from '@/overlay/rankedRows/RankedRows';
import { NameLine } from '@/overlay/text/NameLine';
import { TextLine } from '@/overlay/text/TextLine';
import type { LeaderRow } from '../rules';

interface ListBoardProps {
  rows: readonly LeaderRow[];
  title: string;
  unit: string;
  /** Of a place from 0 on; only the first three have one. */
  colorOf: (index: number) => string | undefined;
  /** One panel for all; else each row has its own. */
  isCard: boolean;
}

/**
 * Stands in where colorOf gives undefined, so that --ob-rank has a value on each row.
 */
const otherPlaces = 'rgba(255, 255, 255, 0.55)';

export const ListBoard = ({ rows, title, unit, colorOf, isCard }: ListBoardProps) => (
  <div className="ob-list" data-glow-part="card" data-panel={isCard ? '' : undefined}>
    <div className="ob-head">
      <TextLine text={title} keep={12} />
      <span className="ob-unit">{unit}</span>
    </div>
    <RankedRows rows={rows} keyOf={({ id }) => id} className="ob-rows">
      {(row, index) => (
        <div
          className="ob-row"
          data-glow-part={isCard ? undefined : 'card'}
          data-panel={isCard ? undefined : ''}
          style={{ '--ob-rank': colorOf(index) ?? otherPlaces } as CSSProperties}
        >
          <span className="ob-place" data-own-color="">
            {index + 1}
          </span>
          <Face user={row} size={18} />
          <NameLine name={row.name} className="ob-name" />
          <TextLine whole text={formatNumber(row.value)} className="ob-value" />
        </div>
      )}
    </RankedRows>
  </div>
);
