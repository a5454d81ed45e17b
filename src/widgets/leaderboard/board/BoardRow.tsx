import { type CSSProperties, useState } from 'react';
import { hexToRgbList } from '@/core/model/text/format';
import { NameLine } from '@/overlay/text/NameLine';
import type { RowEffect } from '../rowEffects';
import type { LeaderRow } from '../rules';
import { Breakdown } from './Breakdown';
import type { BoardOptions } from './options';
import { RankRibbon } from './RankRibbon';
import { RowFace } from './RowFace';
import { RowValue } from './RowValue';

/** What everything on a board's row is drawn from. */
export interface RowParts {
  row: LeaderRow;
  /** From 1. */
  place: number;
  /** The place's, as `#rrggbb`. */
  color: string;
  metric: string;
  /** The design's id. */
  design: string;
  options: BoardOptions;
  effect: Pick<RowEffect, 'gain' | 'gainId' | 'move' | 'moveId'>;
  /** How often the first place has changed hands. */
  leaderId: number;
}

export const rankVars = (color: string): CSSProperties =>
  ({ '--lb-rank': color, '--lb-rank-rgb': hexToRgbList(color) }) as CSSProperties;

interface BoardRowProps extends RowParts {
  /** The leader's value, which all bars are measured by. */
  most: number;
}

/** One place of a list. */
export function BoardRow({ most, ...parts }: BoardRowProps) {
  const { row, place, color, design, options, effect } = parts;
  const { shows, fx } = options;
  // Also while it changes places, the row keeps the entrance that it came with.
  const [entrance] = useState(place - 1);
  const shakes = fx.shake && effect.gainId > 0 && effect.gain >= options.bigGain;
  return (
    <div
      className="lb-row"
      data-place={Math.min(place, 10)}
      data-top={shows.highlightTop3 && place <= 3 ? '' : undefined}
      data-enters={shows.animateEntries ? '' : undefined}
      style={{ ...rankVars(color), '--lb-entrance': entrance, '--lb-index': place - 1 } as CSSProperties}
    >
      <div
        className="lb-plate"
        data-glow-part="card"
        // Two equal animations in turn: each big gain shakes the plate anew.
        data-shake={shakes ? (effect.gainId % 2 ? 'a' : 'b') : undefined}
        // In the colour of its place no other letters than the design's can be read.
        data-own-color={design === 'pills' ? '' : undefined}
      >
        {design === 'holo-foil' && <i className="lb-foil" />}
        {effect.move !== 0 && <i key={effect.moveId} className="lb-flash" />}
        {shows.showRank &&
          (design === 'royal-wreath' ? (
            <RankRibbon place={place} color={color} />
          ) : (
            <span className="lb-rank" data-own-color={design === 'neon-shards' ? '' : undefined}>
              {place}
            </span>
          ))}
        <RowFace {...parts} />
        <div className="lb-who">
          {shows.showUsername && <NameLine name={row.name} className="lb-name" />}
          {row.parts && <Breakdown parts={row.parts} />}
          {fx.bar && <RelativeBar share={row.value / Math.max(1, most)} />}
        </div>
        <RowValue {...parts} />
      </div>
    </div>
  );
}

/** How close a row is to the leader. */
const RelativeBar = ({ share }: { share: number }) => (
  <i className="lb-bar">
    <i style={{ transform: `scaleX(${Math.min(1, Math.max(0.02, share)).toFixed(3)})` }} />
  </i>
);
