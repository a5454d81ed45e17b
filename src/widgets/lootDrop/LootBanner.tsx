/*
 * Shows the card that invites viewers to grab while a round is dropping. The round and the wall
 * clock decide together whether it is on, useCardRound turns that into card props and a round to
 * show, and the texts and the time bar are filled from that card round. TimeLeft measures the
 * whole length of the bar itself, since a round tells only when it ends.
 */
import { useMemo } from 'react';
import { translateRich } from '@/core/language/translator';
import { formatNumber } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { useStillAt } from '@/core/time/motion';
import { useReached } from '@/overlay/time/useReached';
import { TimeBar } from '@/overlay/timeBar/TimeBar';
import type { TransitionChoice } from '@/overlay/transitions/rules';
import { freeLootCoins, type LootRound } from './rules';
import { useCardRound } from './useCardRound';

interface LootCardProps {
  round: LootRound | null;
  transition: TransitionChoice;
}

/** Tells viewers how to grab a coin, and how many are left. */
export function LootBanner({ round, transition }: LootCardProps) {
  const isDropping = round?.phase === 'drop';
  // Outside a drop 0 is passed, and the answer does not matter then, because the next line asks
  // for isDropping as well.
  const isOver = useReached(isDropping ? round.endsAt : 0);
  const card = useCardRound(round, isDropping && !isOver, transition);
  if (!card) return null;
  const { command, coins, endsAt } = card.round;
  return (
    <div className="rx-ld-banner">
      <div {...card.props} className="rx-ld-card" data-panel="own">
        <b>
          {translateRich(
            'כתבו {0} כדי לתפוס מטבע!',
            <span className="rx-ld-key" dir="ltr" data-own-color="">
              <bdi>{command}</bdi>
            </span>,
          )}
        </b>
        <span>
          {translate(
            'נשארו {0} מתוך {1}',
            formatNumber(freeLootCoins(card.round).length),
            formatNumber(coins),
          )}
        </span>
        <div className="rx-ld-time">
          <TimeLeft key={card.round.round} endsAt={endsAt} />
        </div>
      </div>
    </div>
  );
}

/** Full when it is first seen, and again whenever there is more time. */
function TimeLeft({ endsAt }: Pick<LootRound, 'endsAt'>) {
  const stillAt = useStillAt();
  // Kept until endsAt changes, so the bar shrinks against a fixed length: first drawn 20 seconds
  // before the end, it stays at 20,000 ms. The key on the round number mounts it anew for the next
  // round.
  const totalMs = useMemo(() => endsAt - (stillAt ?? Date.now()), [endsAt, stillAt]);
  return <TimeBar endsAt={endsAt} totalMs={totalMs} runs />;
}
