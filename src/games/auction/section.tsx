/*
 * Shows the auction as a card on the games page, with a pill for its state, a column to run it and
 * a column for its rules. The data comes from two sides: the length of an auction from the
 * streamer's data, the other rules from the arena's configuration, which may not be there yet.
 * Both meet in the rules column, while the live column gets just the auction and the length.
 */
import { Clock } from '@/core/games/Clock';
import { GameCard } from '@/core/games/GameCard';
import { gameSection } from '@/core/games/gameSection';
import { AddToStudioButton } from '@/core/kit/AddToStudioButton';
import { StatusPill } from '@/core/kit/StatusPill';
import type { AppData } from '@/core/model/data/appData';
import { formatDuration } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import { LiveColumn } from './card/LiveColumn';
import { RulesColumn } from './card/RulesColumn';
import type { AuctionExtras, AuctionState } from './rules';

interface AuctionSectionProps {
  data: AppData;
  auction: AuctionState;
  /** Missing until the host has told them. */
  extras: AuctionExtras | undefined;
}

/** The auction's card on the games page. */
export default gameSection(
  ({ auction, arena }) => ({ auction, extras: arena?.config?.auction }),
  AuctionSection,
);

function AuctionSection({ data, auction, extras }: AuctionSectionProps) {
  return (
    <GameCard
      id="game-auction"
      icon="coin"
      title={translate('מכירה פומבית')}
      description={translate(
        'כל מתנה שנשלחת בזמן המכירה היא הצעה. מי שצבר הכי הרבה מטבעות כשהזמן נגמר זוכה.',
      )}
      state={<AuctionPill auction={auction} />}
      link="auction"
      studio={<AddToStudioButton data={data} kind="auction" what={translate('המכירה')} />}
      live={<LiveColumn auction={auction} durationSec={data.auction.durationSec} />}
      settings={<RulesColumn config={data.auction} extras={extras} />}
    />
  );
}

/**
 * Running is asked first, then the winner. The clock draws the time left four times a second, and
 * the live region is off so that screen readers do not read out each change.
 */
function AuctionPill({ auction: { running, endsAt, winner } }: { auction: AuctionState }) {
  if (running)
    return (
      <StatusPill kind="live">
        <span aria-live="off">
          <Clock runs every={250}>
            {now => translate('רצה · {0}', formatDuration(endsAt - now))}
          </Clock>
        </span>
      </StatusPill>
    );
  // An auction that ended without a winner looks the same here as one that never began.
  return winner ? (
    <StatusPill kind="ok">{translate('הסתיימה')}</StatusPill>
  ) : (
    <StatusPill kind="idle">{translate('לא פעילה')}</StatusPill>
  );
}
