/*
 * Shows the quickest viewers for a while after a round has ended. The phase and the clock open and
 * close the card, useCardRound supplies its props and the round to show, and the ranking is worked
 * out from the grabs of that round.
 */
import { formatNumber } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { Picture } from '@/overlay/art/Picture';
import { NameLine } from '@/overlay/text/NameLine';
import { useReached } from '@/overlay/time/useReached';
import type { TransitionChoice } from '@/overlay/transitions/rules';
import { type LootRound, resultsMs, topLootGrabbers } from './rules';
import { useCardRound } from './useCardRound';

interface LootResultsProps {
  round: LootRound | null;
  transition: TransitionChoice;
}

/** Names those who were quickest. */
export function LootResults({ round, transition }: LootResultsProps) {
  const isDone = round?.phase === 'done';
  // Counted from doneAt, not from endsAt, so a round that was closed late or early has its results
  // up equally long. The 0 for other phases has no effect, since isDone is asked for below.
  const isOver = useReached(isDone ? round.doneAt + resultsMs : 0);
  const card = useCardRound(round, isDone && !isOver, transition);
  if (!card) return null;
  // Empty when nobody grabbed a coin: the title says so then, and the list is left out. Otherwise
  // its order gives the ranks, with the first entry as 1.
  const top = topLootGrabbers(card.round.grabs);
  return (
    <div className="rx-ld-results">
      <div {...card.props} className="rx-ld-card" data-panel="own">
        <b>{top.length > 0 ? translate('הכי זריזים') : translate('אף אחד לא תפס הפעם')}</b>
        {top.length > 0 && (
          <ol>
            {top.map(({ user, coins }, index) => (
              <li key={user.id}>
                <i>{index + 1}</i>
                <Picture
                  src={user.avatar}
                  standIn={<span className="rx-ld-face" />}
                  className="rx-ld-face"
                  glow="none"
                />
                <NameLine name={user.name} />
                <b dir="ltr">×{formatNumber(coins)}</b>
              </li>
            ))}
          </ol>
        )}
      </div>
    </div>
  );
}
