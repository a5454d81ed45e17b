/*
 * Draws the auction card of the overlay from either the live state or a sample that plays in
 * previews. One of the two is picked first, and everything below reads that choice, so clock, bar,
 * bids and result fit together. While the auction runs, the card has the clock, the time bar, the
 * state line and the bids; afterwards the result takes their place. With nothing to tell, nothing
 * is drawn.
 */
import { captionText, formatDuration } from '@/core/model/text/format';
import { useTicker } from '@/core/time/useTicker';
import { catalogFontStack, useFontLoad } from '@/overlay/art';
import { FitBox } from '@/overlay/fitting/FitBox';
import { FittedText } from '@/overlay/text/FittedText';
import { TimeBar } from '@/overlay/timeBar/TimeBar';
import type { WidgetViewProps } from '@/overlay/widgetContract';
import type { AuctionState } from '../rules';
import { listedRows } from '../settings';
import { auctionTheme } from '../themes';
import { AuctionResult } from './AuctionResult';
import { BidList } from './BidList';
import { ExtensionBanner } from './ExtensionBanner';
import { StateLine } from './StateLine';
import { useAuctionDemo } from './useAuctionDemo';
import './auction.css';

/**
 * Leftover bids or a winner keep the card on the page after the end; it goes once both are
 * cleared.
 */
const isEmpty = ({ running, winner, bids }: AuctionState): boolean =>
  !running && !winner && bids.length === 0;

/** The auction on the stream: who leads, and how long others have to overtake. */
export default function AuctionView({ widget: { settings }, games, preview, sample }: WidgetViewProps) {
  const theme = auctionTheme(settings);
  useFontLoad(theme.font);
  const live = games.auction;
  // Made-up bids are no reason to show an auction that is over: one that runs says more.
  const demo = useAuctionDemo(preview && (isEmpty(live) || (sample && !live.running)));
  // The sample is null unless it plays, and then the live state counts. It steps in for an empty
  // auction in a preview, or for one that is over if a sample is asked for, but not for one that
  // runs.
  const auction = demo ?? live;
  // Phase and total length may be missing from the state. A length of 0 leaves out the moving bar,
  // which has nothing to be measured by.
  const { running, phase = 'running', endsAt, totalMs = 0, bids, winner, extendedBy } = auction;
  const now = useTicker(running, endsAt);
  const title = captionText(settings.title, 'מכירה פומבית');
  // Has to stay below the hooks: React needs them to run in the same order on every render, also
  // when nothing is drawn.
  if (isEmpty(auction)) return null;

  // The phase outlives the auction, so the state for the styles looks at running first: a sniped
  // auction that is over is "won" or "ended", not "snipe". Without a winner the bids stay listed
  // after the end.
  return (
    <FitBox shrink minWidth={200}>
      <div
        className="au"
        data-glow-part="card"
        data-theme={theme.id}
        data-state={running ? phase : winner ? 'won' : 'ended'}
        style={{ '--au-font': catalogFontStack(theme.font) } as React.CSSProperties}
      >
        <ExtensionBanner extendedBy={extendedBy} />
        <div className="au-card" data-panel="own">
          {(title || running) && (
            <div className="au-head">
              {title && <FittedText text={title} className="au-title" />}
              {running && (
                <b className="au-clock" dir="ltr" data-tells="">
                  {formatDuration(endsAt - now)}
                </b>
              )}
            </div>
          )}
          {running && (
            <div className="au-bar" data-glow-part="bar">
              {totalMs > 0 && <TimeBar endsAt={endsAt} totalMs={totalMs} runs />}
            </div>
          )}
          {running && <StateLine auction={auction} />}
          {!running && <AuctionResult auction={auction} />}
          {(running || !winner) && <BidList bids={bids.slice(0, listedRows(settings.rows))} />}
        </div>
      </div>
    </FitBox>
  );
}
