/*
 * Shows how a round has ended. Once no further round is due and every rider's fate is known, the
 * leaders over all rounds appear; until then, and between rounds, the winners of this round do,
 * with a countdown if another follows. Both lists are cut to a few rows.
 */
import { formatCompact } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { Face } from '@/overlay/art/Face';
import { CrownIcon } from '@/overlay/party/icons/CrownIcon';
import { useCountdown } from '@/overlay/party/useCountdown';
import { NameLine } from '@/overlay/text/NameLine';
import { clockText } from '@/overlay/time/clockText';
import { type RocketLeader, type RocketRider, type RocketState, withSign } from '../rules';
import { RiderTag } from './Riders';

interface RocketResultsProps {
  state: RocketState;
  /** Whether time passes. */
  runs: boolean;
  /**
   * A fixed moment for the countdown, or undefined while time passes.
   */
  stillAt: number | undefined;
}

const mostLeaders = 3;
const mostWinners = 4;

/** After the last round its leaders, else who has won in this one and when the next one begins. */
export function RocketResults({ state: { riders, board, nextAt }, runs, stillAt }: RocketResultsProps) {
  // Stands before the early return because hooks must run on every drawing. Without a next round
  // the countdown doesn't run.
  const left = useCountdown(nextAt, runs && nextAt > 0, stillAt);
  // Viewers see the stream late: as long as some of them can still jump, nobody has lost.
  const isDecided = riders.every(({ jumped, crashed }) => jumped > 0 || crashed);
  // An empty list of riders counts as decided, so the leaders also appear after a last round in
  // which nobody flew. With an empty board the winners stay.
  if (nextAt === 0 && board.length > 0 && isDecided) return <Leaders board={board.slice(0, mostLeaders)} />;
  return (
    <div className="rc-results">
      <Winners riders={riders} isDecided={isDecided} />
      {left > 0 && <p className="rc-next">{translate('הטיל הבא בעוד {0}', clockText(left))}</p>}
    </div>
  );
}

function Winners({ riders, isDecided }: { riders: readonly RocketRider[]; isDecided: boolean }) {
  // The filter makes a new array, so sorting doesn't disturb the riders in the state.
  const winners = riders
    .filter(({ jumped }) => jumped > 0)
    .sort((one, other) => other.payout - one.payout)
    .slice(0, mostWinners);
  // As long as the round is undecided this gives false, which React draws as nothing.
  if (winners.length === 0)
    return isDecided && <p className="rc-empty">{translate('אף אחד לא קפץ בזמן!')}</p>;
  return (
    <ul className="rc-riders">
      {winners.map(rider => (
        <RiderTag key={rider.user.id} rider={rider}>
          +{formatCompact(rider.payout)}
        </RiderTag>
      ))}
    </ul>
  );
}

/**
 * The first place gets a crown, the others their number: index 1 shows 2. A profit of exactly 0
 * isn't marked as lost.
 */
const Leaders = ({ board }: { board: readonly RocketLeader[] }) => (
  <ol className="rc-leaders">
    {board.map(({ user, profit }, place) => (
      <li key={user.id}>
        <span className="rc-place">{place === 0 ? <CrownIcon size={13} /> : place + 1}</span>
        <Face user={user} size={14} />
        <NameLine name={user.name} />
        <b dir="ltr" data-lost={profit < 0 ? '' : undefined}>
          {withSign(profit, formatCompact)}
        </b>
      </li>
    ))}
  </ol>
);
