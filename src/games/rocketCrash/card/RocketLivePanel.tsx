/*
 * Shows the streamer the current round beside the controls for it. The panel only reads the round
 * it is given; the buttons send operations through the runner, and the outcome comes back as a new
 * round. Which buttons appear follows from whether the round is active and whether the rocket is
 * still on the ground.
 */
import { ClearRoundButton } from '@/core/games/ClearRoundButton';
import { PlayerRows } from '@/core/games/PlayerRows';
import type { GameOpRunner } from '@/core/games/useGameOp';
import { Button } from '@/core/kit/controls/Button';
import { confirm } from '@/core/kit/windows/confirm';
import { formatHe } from '@/core/model/text/numbers';
import { isolateText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import { isRocketActive, type RocketRider, type RocketState, withSign } from '../rules';

interface RocketLivePanelProps {
  round: RocketState;
  game: GameOpRunner;
}

/**
 * Limits the riders and the leaders alike. The number of players above them comes from the round
 * itself, so it still counts those who are not listed.
 */
const mostListed = 8;

/** The round as it is flown, and what the streamer can do in it. */
export function RocketLivePanel({ round, game }: RocketLivePanelProps) {
  const { phase, players, pot, stakes, crashMult, riders, board } = round;
  // Only points have a currency name from the round. It is isolated because a name in another
  // writing direction would otherwise disturb the order of the Hebrew sentence.
  const currency = stakes === 'points' ? isolateText(round.currency) : translate('נקודות משחק');
  return (
    <>
      <div className="row row-between small">
        <span>
          {translate(
            'סיבוב {0} · {1} · קופה {2} {3}',
            formatHe(round.round),
            translate('{0} נוסעים', formatHe(players)),
            formatHe(pot),
            currency,
          )}
        </span>
        {phase === 'crashed' && <strong>{translate('התפוצץ ב-{0}×', crashMult.toFixed(2))}</strong>}
      </div>
      <PlayerRows
        rows={riders.slice(0, mostListed).map(rider => ({
          user: rider.user,
          text: (
            <>
              {formatHe(rider.bet)} · <Standing rider={rider} />
            </>
          ),
        }))}
      />
      {board.length > 0 && (
        <p className="small muted">
          {translate('מובילי הסיבובים:')}{' '}
          {board
            .slice(0, mostListed)
            .map(
              ({ user, profit }) => `${isolateText(user.name)} (${isolateText(withSign(profit, formatHe))})`,
            )
            .join(' · ')}
        </p>
      )}
      <RocketButtons round={round} game={game} />
    </>
  );
}

/**
 * A jump is checked first, as it settles the rider whatever happens to the rocket later. The
 * payout contains the bet: 100 at 1.51 reads as +151, not +51.
 */
function Standing({ rider: { jumped, payout, crashed, parachute } }: { rider: RocketRider }) {
  if (jumped > 0)
    return (
      <strong className="ltr">
        {jumped.toFixed(2)}× · +{formatHe(payout)}
      </strong>
    );
  // A parachute means the bet came back, so that rider must not read as one who lost it.
  if (crashed) return parachute ? translate('מצנח') : translate('התפוצץ');
  return parachute ? translate('על הטיל · מצנח') : translate('על הטיל');
}

function RocketButtons({ round, game }: RocketLivePanelProps) {
  const { busy, run } = game;
  // Without an active round there is nothing to launch or stop, only a result to clear from the
  // screen.
  if (!isRocketActive(round))
    return (
      <div className="row">
        <ClearRoundButton game={game} />
      </div>
    );
  // Decides the label of the stop button as well as its effect in stopRocketRound, so that both
  // speak of the same thing.
  const isBoarding = round.phase === 'betting';
  return (
    <div className="row">
      {isBoarding && (
        <Button icon="zap" disabled={busy} onClick={() => void run('launch', {}, translate('הטיל המריא'))}>
          {translate('המראה עכשיו')}
        </Button>
      )}
      <Button icon="stop" disabled={busy} onClick={() => void stopRocketRound(isBoarding, run)}>
        {isBoarding ? translate('בטל סיבוב') : translate('עצור אחרי הסיבוב')}
      </Button>
    </div>
  );
}

/** On the ground all bets go back, which takes a question; in flight the round only becomes the last one. */
async function stopRocketRound(isBoarding: boolean, run: GameOpRunner['run']): Promise<void> {
  if (!isBoarding) {
    await run('stop', {}, translate('זה הסיבוב האחרון'));
    return;
  }
  const sure = await confirm({
    title: translate('לבטל את הסיבוב?'),
    body: translate('הסיבוב לא ימריא, וכל ההימורים יוחזרו.'),
    confirmLabel: translate('בטל סיבוב'),
    danger: true,
  });
  // The engine uses the same operation for both cases and goes by the phase: while betting it
  // refunds and removes the flight, later it only cancels the next round.
  if (sure) await run('stop', {}, translate('הסיבוב בוטל וההימורים הוחזרו'));
}
