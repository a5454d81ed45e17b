/*
 * Splits the rows into a winner, drawn large under a crown, and the others, drawn as chips below.
 * It needs them in rank order, not in the order of standingRows, because the first row is taken as
 * the winner.
 */
import { formatNumber } from '@/core/model/text/numbers';
import { Face } from '@/overlay/art/Face';
import { RankedRows } from '@/overlay/rankedRows/RankedRows';
import { NameLine } from '@/overlay/text/NameLine';
import { medalColor, medalVars } from './medalVars';
import { PodiumChip } from './PodiumChip';
import { PodiumCrown } from './PodiumCrown';
import type { PodiumDesignProps } from './PodiumWidget';

/** The winner alone in the light, the others below. */
export function PodiumSpotlight({ rows, showScore }: PodiumDesignProps) {
  // With a single row, others is empty and the winner stands alone. The first of the others has
  // index 0 there, hence index + 2 for its place.
  const [winner, ...others] = rows;
  if (!winner) return null;
  return (
    <div className="pd-spotlight">
      {/* Somebody new steps into the light. */}
      <div key={winner.id} className="pd-winner" style={medalVars(1)}>
        <i className="pd-beam" />
        <PodiumCrown size={18} />
        <Face user={winner} size={56} ring={medalColor(1)} />
        <NameLine name={winner.name} className="pd-name" />
        {showScore && <span className="pd-score">{formatNumber(winner.value)}</span>}
      </div>
      <RankedRows rows={others} keyOf={({ id }) => id} className="pd-strip">
        {(row, index) => <PodiumChip row={row} place={index + 2} showScore={showScore} />}
      </RankedRows>
    </div>
  );
}
