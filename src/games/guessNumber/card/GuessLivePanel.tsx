/*
 * Shows the streamer the current round and lets them stop or clear it. The round comes in as
 * finished state from the engine, and the mode picks the list below the heading: ranked givers or
 * the recent guesses. Stopping asks for confirmation and then goes through the game runner, so the
 * panel changes only when a new round state arrives.
 */
import { ClearRoundButton } from '@/core/games/ClearRoundButton';
import { Clock } from '@/core/games/Clock';
import type { GameOpRunner } from '@/core/games/useGameOp';
import { WinnerRow } from '@/core/games/WinnerRow';
import { Button } from '@/core/kit/controls/Button';
import { Avatar } from '@/core/kit/drawings/Avatar';
import { ViewerName } from '@/core/kit/ViewerName';
import { confirm } from '@/core/kit/windows/confirm';
import { formatDuration } from '@/core/model/text/format';
import { formatHe } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import type { GuessEntry, GuessState } from '../rules';
import './card.css';

interface GuessLivePanelProps {
  round: GuessState;
  game: GameOpRunner;
}

/** The round as it runs: who guesses what, and the button that ends it. */
export function GuessLivePanel({ round, game }: GuessLivePanelProps) {
  const { status, mode, low, high, giftTarget, guesses, winner, endsAt } = round;
  // Decides both the clock and the button. The clock also needs an endsAt above 0, and its
  // remaining time is held at 0 so that it cannot count into the negative. In any other status the
  // clear button replaces the stop button.
  const isRunning = status === 'running';
  // The warning differs by mode because stopping does: a gift round goes to its leader if there is
  // one, while a chat round reveals the number without a winner.
  const stop = async () => {
    const sure = await confirm({
      title: translate('לעצור את הסיבוב?'),
      body:
        mode === 'gift'
          ? translate('המוביל (אם יש) יוכרז כזוכה.')
          : translate('המספר ייחשף בשידור בלי זוכה.'),
      confirmLabel: translate('עצור'),
    });
    // The round may end by itself while the question is open. The engine then refuses the stop
    // with 'not-open'.
    if (sure) await game.run('stop', {}, translate('הסיבוב נעצר'));
  };
  return (
    <>
      {winner && <WinnerRow user={winner.user} title={translate('הזוכה')} figure={formatHe(winner.value)} />}
      <div className="row row-between">
        <span>
          {mode === 'gift'
            ? translate('יעד: {0} מתנות', formatHe(giftTarget))
            : translate('טווח: {0} עד {1}', formatHe(low), formatHe(high))}
        </span>
        {isRunning && endsAt > 0 && (
          <Clock runs>
            {now => <b className="ltr tabular">{formatDuration(Math.max(0, endsAt - now))}</b>}
          </Clock>
        )}
      </div>
      {mode === 'gift' ? <Leaders round={round} /> : <Guesses round={round} />}
      <p className="small dim">{translate('{0} ניחושים', formatHe(guesses))}</p>
      <div className="row">
        {isRunning ? (
          <Button icon="stop" busy={game.busy} onClick={() => void stop()}>
            {translate('עצור וחשוף')}
          </Button>
        ) : (
          <ClearRoundButton game={game} />
        )}
      </div>
    </>
  );
}

/**
 * The hint tells where the number lies as seen from the guess: with 35 to find, a guess of 50 gets
 * 'lower'. That value is the fallthrough here.
 */
const hintText = (hint: GuessEntry['hint']): string =>
  hint === 'hit'
    ? translate('בול!')
    : hint === 'higher'
      ? translate('↑ גבוה יותר')
      : translate('↓ נמוך יותר');

/**
 * An empty list yields false, which React draws as nothing. One viewer can guess many times, so
 * the key joins the time with the user id. An undefined data-best leaves the attribute out.
 */
const Guesses = ({ round: { recent } }: { round: GuessState }) =>
  recent.length > 0 && (
    <ul className="guess-list">
      {recent.map(({ user, value, hint, at }) => (
        <li key={`${at} ${user.id}`} data-best={hint === 'hit' ? '' : undefined}>
          <Avatar src={user.avatar} name={user.name} size={22} />
          <ViewerName className="grow" name={user.name} />
          <b className="tabular">{formatHe(value)}</b>
          <span className="small muted">{hintText(hint)}</span>
        </li>
      ))}
    </ul>
  );

/**
 * The array comes already ranked, so the index gives the place and the first row gets the mark.
 * Whoever went past the count has bust set and is shown as out instead of with a number.
 */
const Leaders = ({ round: { leaders } }: { round: GuessState }) =>
  leaders.length > 0 && (
    <ol className="guess-list">
      {leaders.map(({ user, count, bust }, place) => (
        <li key={user.id} data-best={place === 0 ? '' : undefined}>
          <span className="dim tabular">{place + 1}</span>
          <Avatar src={user.avatar} name={user.name} size={24} />
          <ViewerName className="grow" name={user.name} />
          <b className="tabular">{bust ? translate('נפסל') : formatHe(count)}</b>
        </li>
      ))}
    </ol>
  );
