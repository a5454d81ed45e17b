/*
 * Lists the bids it is given as ranked rows, with medal, face, name and sum. It neither sorts nor
 * cuts: the caller hands them over highest first and already shortened.
 */
import type { CSSProperties } from 'react';
import { formatNumber } from '@/core/model/text/numbers';
import { Face } from '@/overlay/art';
import { RankedRows } from '@/overlay/rankedRows/RankedRows';
import { NameLine } from '@/overlay/text/NameLine';
import { type AuctionBid, bidderKey } from '../rules';

/** Who bids how much, each against the leader. */
export function BidList({ bids }: { bids: readonly AuctionBid[] }) {
  // The first bid is the measure for the others: 300 against 900 gives a share of a third. At
  // least 1, so an empty list or a leader at 0 never leads to a division by zero.
  const best = Math.max(1, bids[0]?.value ?? 1);
  return (
    <RankedRows rows={bids} keyOf={bidderKey} className="au-bids">
      {({ user, value }, index) => (
        <div
          className="au-bid"
          data-lead={index === 0 ? '' : undefined}
          style={{ '--share': value / best } as CSSProperties}
        >
          <AuctionMedal place={index + 1} />
          <Face user={user} size={16} glow={false} />
          <NameLine name={user.name} className="au-name" />
          <b className="au-value" dir="ltr">
            {formatNumber(value)}
          </b>
        </div>
      )}
    </RankedRows>
  );
}

/**
 * The place counts from 1, and it is both the text and the hook for the styles.
 */
const AuctionMedal = ({ place }: { place: number }) => (
  <span className="au-medal" data-place={place} data-own-color="">
    {place}
  </span>
);
