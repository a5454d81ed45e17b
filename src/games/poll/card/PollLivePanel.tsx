/*
 * Shows a round while it runs and after it ends: question, clock, tally, number of voters and the
 * buttons that fit its status. All of it is derived from the round that is passed in; nothing is
 * kept here. The buttons send operations through the game runner and the panel changes once a new
 * round state arrives. Closing a vote resolves it, while closing a prediction only locks it until
 * the streamer names the result in the tally.
 */
import { ClearRoundButton } from '@/core/games/ClearRoundButton';
import { Clock } from '@/core/games/Clock';
import type { GameOpRunner } from '@/core/games/useGameOp';
import { Button } from '@/core/kit/controls/Button';
import { Notice } from '@/core/kit/Notice';
import { confirm } from '@/core/kit/windows/confirm';
import { formatDuration } from '@/core/model/text/format';
import { formatHe } from '@/core/model/text/numbers';
import { isolateText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import { wordsInLines } from '@/overlay/text/textParts';
import type { PollState } from '../rules';
import { PollTally } from './PollTally';
import './card.css';

interface PollLivePanelProps {
  round: PollState;
  game: GameOpRunner;
}

/** The round as it runs, and what the streamer can do in it. */
export function PollLivePanel({ round, game }: PollLivePanelProps) {
  const { status, mode, question, endsAt, voters, pot, currency } = round;
  const isPrediction = mode === 'predict';
  // endsAt is 0 in a round without a clock. The time left is held at 0 because the engine keeps a
  // round open for a few seconds past endsAt: with endsAt 60000 and now 61000 the clock would
  // otherwise show -1000 ms.
  const hasClock = status === 'open' && endsAt > 0;
  return (
    <>
      <div className="poll-question">
        <strong className="grow" dir="auto">
          {wordsInLines(question)}
        </strong>
        {hasClock && (
          <Clock runs>
            {now => <b className="ltr tabular">{formatDuration(Math.max(0, endsAt - now))}</b>}
          </Clock>
        )}
      </div>
      <PollTally round={round} game={game} />
      <p className="small muted">
        {isPrediction
          ? translate('{0} צופים הימרו · בקופה {1} {2}', formatHe(voters), formatHe(pot), currency)
          : translate('{0} צופים הצביעו', formatHe(voters))}
      </p>
      {isPrediction && status === 'resolved' && <Winner round={round} />}
      <PollButtons round={round} game={game} />
      {status === 'locked' && (
        <Notice kind="warn">
          {translate('ההימורים נעולים. לחץ "ניצח" ליד התוצאה הנכונה כדי לחלק את הקופה.')}
        </Notice>
      )}
    </>
  );
}

/**
 * Drawn only for a resolved prediction. An empty topWinners means that nobody had bet on the
 * result and the bets went back, which is why the other text speaks of a refund.
 */
function Winner({ round: { topWinners } }: { round: PollState }) {
  const [top] = topWinners;
  return (
    <p>
      {top
        ? translate('הזוכה הגדול: {0} (+{1})', isolateText(top.user.name), formatHe(top.won))
        : translate('אף אחד לא הימר על התוצאה, הנקודות הוחזרו.')}
    </p>
  );
}

/**
 * Goes into the request only. The label and the success message of the button spell out 30
 * themselves, so all three have to change together.
 */
const addedSeconds = 30;

/**
 * An open round can be closed, and extended if it has a clock. A locked one can only be cancelled
 * here, as its result is named in the tally.
 */
function PollButtons({ round: { status, mode, endsAt }, game }: PollLivePanelProps) {
  const isPrediction = mode === 'predict';
  const cancel = async () => {
    // Asked first because cancelling ends the round for good and, in a prediction, sends every bet
    // back.
    const sure = await confirm({
      title: isPrediction ? translate('לבטל את התחזית?') : translate('לבטל את הסקר?'),
      body: isPrediction ? translate('כל ההימורים יחזרו לצופים.') : translate('ההצבעה תיעלם מהמסך.'),
      confirmLabel: translate('בטל¦cancel'),
      cancelLabel: translate('חזרה'),
      danger: true,
    });
    const done = isPrediction ? translate('התחזית בוטלה וההימורים הוחזרו') : translate('הסקר בוטל');
    // The round may have ended while the window was open. The engine checks again and then refuses
    // with 'not-open'.
    if (sure) await game.run('cancel', {}, done);
  };
  // Nothing is left to close, extend or cancel here, so clearing is the one thing offered.
  if (status !== 'open' && status !== 'locked')
    return (
      <div className="row">
        <ClearRoundButton game={game} />
      </div>
    );
  return (
    <div className="row">
      {status === 'open' && (
        <Button
          variant="primary"
          icon={isPrediction ? 'lock' : 'stop'}
          busy={game.busy}
          onClick={() =>
            void game.run('end', {}, isPrediction ? translate('ההימורים ננעלו') : translate('ההצבעה נסגרה'))
          }
        >
          {isPrediction ? translate('נעל הימורים') : translate('סגור הצבעה')}
        </Button>
      )}
      {status === 'open' && endsAt > 0 && (
        <Button
          icon="plus"
          disabled={game.busy}
          onClick={() => void game.run('extend', { seconds: addedSeconds }, translate('נוספו 30 שניות'))}
        >
          {translate('30 שנ׳')}
        </Button>
      )}
      <Button variant="ghost" disabled={game.busy} onClick={() => void cancel()}>
        {translate('בטל¦cancel')}
      </Button>
    </div>
  );
}
