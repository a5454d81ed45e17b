/*
 * Shows the auction as it stands and offers the steps that fit: end while it runs, start while it
 * doesn't, and reset. The state comes in as a prop, and the buttons go through useAuctionOps,
 * which asks and reports. Nothing is kept here, so the column changes when a new state arrives.
 */
import { PlayerRows } from '@/core/games/PlayerRows';
import { WinnerRow } from '@/core/games/WinnerRow';
import { Button } from '@/core/kit/controls/Button';
import { EmptyState } from '@/core/kit/EmptyState';
import { formatHe } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import type { AuctionBid, AuctionState } from '../rules';
import { TimeLeft } from './TimeLeft';
import { useAuctionOps } from './useAuctionOps';
import './card.css';

interface LiveColumnProps {
  auction: AuctionState;
  /** As stored: what the form beside it says counts only once it is saved. */
  durationSec: number;
}

/**
 * Cuts the list for the card alone; the count of bidders and the winner don't depend on it.
 */
const shownBids = 5;

/** The card's live side: the auction as it runs, and the buttons that begin and end it. */
export function LiveColumn({ auction, durationSec }: LiveColumnProps) {
  // One `busy` serves all the buttons, so reset is disabled while a start or an end is under way.
  const { busy, start, end, reset } = useAuctionOps(auction, durationSec);
  const { running, winner, bids } = auction;
  // An empty list has three cases below: a running auction waits for its first gift, one without a
  // winner shows the empty state, and one with a winner shows just the winner.
  const leading = bids.slice(0, shownBids);
  return (
    <>
      {running && <TimeLeft auction={auction} usualMs={durationSec * 1000} />}
      {!running && winner && <Winner winner={winner} />}
      {leading.length > 0 && (
        <PlayerRows
          ranked
          faceSize={28}
          label={translate('ההצעות המובילות')}
          rows={leading.map(({ user, value }) => ({ user, text: formatHe(value) }))}
        />
      )}
      {leading.length === 0 && running && <p className="muted">{translate('מחכים למתנה הראשונה…')}</p>}
      {leading.length === 0 && !running && !winner && (
        <EmptyState icon="coin" title={translate('אין מכירה כרגע')}>
          {translate('כשתתחיל, כל מתנה תיכנס כאן כהצעה, ומי שמוביל יופיע ראשון.')}
        </EmptyState>
      )}
      <div className="row">
        {running ? (
          <Button className="grow" size="lg" icon="stop" busy={busy} onClick={() => void end()}>
            {translate('סיים עכשיו')}
          </Button>
        ) : (
          <Button
            className="grow"
            variant="primary"
            size="lg"
            icon="play"
            busy={busy}
            onClick={() => void start()}
          >
            {winner ? translate('מכירה חדשה') : translate('התחל מכירה')}
          </Button>
        )}
        <Button
          size="lg"
          icon="refresh"
          disabled={busy || (!running && !winner && bids.length === 0)}
          onClick={() => void reset()}
        >
          {translate('אפס')}
        </Button>
      </div>
    </>
  );
}

/**
 * Takes the winner from the state and not from the first row, since a bid that was tried out may
 * lead the list without winning.
 */
const Winner = ({ winner: { user, value } }: { winner: AuctionBid }) => (
  <WinnerRow
    crowned
    user={user}
    title={translate('הזוכה')}
    figure={translate('{0} מטבעות', formatHe(value))}
  />
);
