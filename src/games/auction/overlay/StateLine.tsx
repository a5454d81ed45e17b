/*
 * Puts the phase and the bids of a running auction into one line of text.
 */
import { formatNumber } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import type { AuctionState } from '../rules';

/** What viewers can do just now. */
export const StateLine = ({ auction }: { auction: AuctionState }) => (
  <p className="au-line">{stateText(auction)}</p>
);

/**
 * The phase goes first, since added time matters more than the count. Without a count of bidders
 * the listed bids are counted, which can be fewer: the host keeps ten at most.
 */
function stateText({ phase, bids, bidders = bids.length }: AuctionState): string {
  if (phase === 'snipe') return translate('הגנת צליפה: הזמן הוארך');
  if (phase === 'overtime') return translate('תיקו! הארכה, מי שיעקוף ינצח');
  if (bids.length === 0) return translate('שלחו מתנה כדי להשתתף');
  return translate('{0} מציעים · שלחו מתנה כדי לעקוף', formatNumber(bidders));
}
