import { RankedRows } from '@/overlay/rankedRows/RankedRows';
import { PodiumChip } from './PodiumChip';
import type { PodiumDesignProps } from './PodiumWidget';

/** The three in one line, in the order of their places. */
export const PodiumStrip = ({ rows, showScore }: PodiumDesignProps) => (
  <RankedRows rows={rows} keyOf={({ id }) => id} className="pd-strip">
    {(row, index) => <PodiumChip row={row} place={index + 1} big={index === 0} showScore={showScore} />}
  </RankedRows>
);
