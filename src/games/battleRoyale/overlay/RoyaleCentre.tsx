/*
 * Fills the middle of the arena from the battle's state. The phase picks one deadline, the
 * countdown turns it into clock text, and the branches then draw the winner, the line for a battle
 * nobody won, nothing, or the running clock. The countdown hook has to stay above the early
 * returns, since React needs the same hooks in the same order on each render.
 */
import { formatNumber } from '@/core/model/text/numbers';
import { isolateText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import { Face } from '@/overlay/art/Face';
import { CrownIcon } from '@/overlay/party/icons/CrownIcon';
import { useCountdown } from '@/overlay/party/useCountdown';
import { NameLine } from '@/overlay/text/NameLine';
import { clockText } from '@/overlay/time/clockText';
import { isRoyaleActive, type RoyaleState } from '../rules';

interface RoyaleCentreProps {
  state: RoyaleState;
  runs: boolean;
  stillAt: number | undefined;
}

/** What everybody waits for, and in the end the winner. */
export function RoyaleCentre({ state, runs, stillAt }: RoyaleCentreProps) {
  const { phase, winner, pot, currency, joinEndsAt, nextAt } = state;
  const isJoining = phase === 'joining';
  // Zero means that no deadline is set; it also switches the countdown off through the check
  // below.
  const endsAt = isJoining ? joinEndsAt : phase === 'fighting' ? nextAt : 0;
  const left = clockText(useCountdown(endsAt, runs && endsAt > 0, stillAt));
  // A won battle without a winner in its state passes both this check and the next, and ends up
  // drawing nothing, as `won` is not an active phase.
  if (phase === 'won' && winner)
    return (
      <div className="br-centre br-winner">
        <CrownIcon size={30} />
        <Face user={winner} size={46} ring="#ffd34d" />
        <NameLine name={winner.name} className="br-name" />
        <span>
          {pot > 0
            ? translate('האחרון שנשאר! לוקח {0} {1}', formatNumber(pot), isolateText(currency))
            : translate('האחרון שנשאר!')}
        </span>
      </div>
    );
  if (phase === 'ended') return <div className="br-centre">{translate('המשחק נגמר בלי מנצח')}</div>;
  // Between two battles nothing is awaited.
  if (!isRoyaleActive(state)) return null;
  // The clock is keyed by its own text, so React mounts a new element whenever the text changes.
  return (
    <div className="br-centre">
      <span>{isJoining ? translate('השערים נסגרים בעוד') : translate('הסערה הבאה')}</span>
      <b key={left} className="br-clock">
        {left}
      </b>
    </div>
  );
}
