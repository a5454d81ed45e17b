/*
 * Shows how an auction ended: the winner with face, name and coins, confetti while the end is
 * fresh, and a line with those who came next. Without a winner, one line says that nobody bid.
 * Names that cannot be shown are left out, while the face and the coins stay.
 */
import { Fragment } from 'react';
import { translateRich } from '@/core/language/translator';
import { formatNumber } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { visibleName } from '@/core/model/viewers/username';
import { Face } from '@/overlay/art';
import { Dotted } from '@/overlay/party/Dotted';
import { CrownIcon } from '@/overlay/party/icons/CrownIcon';
import { Confetti } from '@/overlay/queues/Confetti';
import { FittedName } from '@/overlay/text/FittedName';
import { NameLine } from '@/overlay/text/NameLine';
import { useReached } from '@/overlay/time/useReached';
import { type AuctionState, bidderKey } from '../rules';

const celebratedMs = 8000;
const confettiColors = ['#ffcf4a', '#5ef0b0', '#ff5d8f', '#4cc9f0', '#ffffff'];

/** How the auction has ended. */
export function AuctionResult({ auction: { winner, bids, endedAt } }: { auction: AuctionState }) {
  // Stands before the early return because hooks must run in the same order at each render. An end
  // without a time gives 0, a moment long past.
  const isOld = useReached(endedAt ? endedAt + celebratedMs : 0);
  if (!winner) return <p className="au-line">{translate('המכירה נגמרה בלי הצעות')}</p>;
  const { user, value } = winner;
  // Cut first and filtered afterwards: if the second bidder has no visible name, just the third is
  // listed, and the fourth does not move up.
  const named = bids.slice(1, 3).filter(bid => visibleName(bid.user.name));
  // The dot depends on the place among those named, so the line never begins with one, even where
  // the second bidder was left out.
  const next = named.map((bid, place) => (
    <Fragment key={bidderKey(bid)}>
      {place > 0 && ' · '}
      <NameLine name={bid.user.name} /> ({formatNumber(bid.value)})
    </Fragment>
  ));
  return (
    <>
      {/* Another winner gets a celebration of their own. */}
      <div key={`${bidderKey(winner)} ${value}`} className="au-winner">
        <div className="au-ring">
          <span className="au-crown">
            <CrownIcon size={30} />
          </span>
          <Face user={user} size={52} />
        </div>
        <span className="au-caption">{translate('זכה במכירה!')}</span>
        {visibleName(user.name) && <FittedName name={user.name} className="au-winner-name" />}
        <b className="au-coins" dir="ltr">
          {formatNumber(value)}
        </b>
        {!isOld && <Confetti count={14} colors={confettiColors} seed={value} spread={0.8} />}
      </div>
      {next.length > 0 && (
        <p className="au-line">
          <Dotted>{translateRich('אחריו: {0}', next)}</Dotted>
        </p>
      )}
    </>
  );
}
