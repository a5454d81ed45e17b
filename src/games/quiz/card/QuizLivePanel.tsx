/*
 * Shows a quiz in progress with its controls, or the result once the phase is final. The buttons
 * only send operations through the shared runner and keep no state, so the panel changes when a
 * new `quiz` comes in. In the question phase an `endsAt` of 0 means paused, and both the clock and
 * the choice between pause and resume rest on that.
 */
import { ClearRoundButton } from '@/core/games/ClearRoundButton';
import { Clock } from '@/core/games/Clock';
import type { GameOpRunner } from '@/core/games/useGameOp';
import { Button } from '@/core/kit/controls/Button';
import { Avatar } from '@/core/kit/drawings/Avatar';
import { ViewerName } from '@/core/kit/ViewerName';
import { confirm } from '@/core/kit/windows/confirm';
import { formatDuration } from '@/core/model/text/format';
import { formatHe } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { wordsInLines } from '@/overlay/text/textParts';
import { countRight, type QuizState } from '../rules';
import { AnswerTally } from './AnswerTally';
import './card.css';

interface QuizLivePanelProps {
  quiz: QuizState;
  game: GameOpRunner;
}

/** The quiz as it runs, and what the streamer can do in it. */
export function QuizLivePanel({ quiz, game }: QuizLivePanelProps) {
  // Everything below is therefore drawn only for a quiz that has not ended.
  if (quiz.phase === 'final') return <QuizResult quiz={quiz} game={game} />;
  // `index` counts from 0 and is shown plus one. `endsAt` is a time in milliseconds, and the
  // remaining time is held at 0: an end at 10,000 seen at 12,500 shows zero, not minus 2.5
  // seconds, until the phase changes.
  const { phase, index, count, question, endsAt, voters } = quiz;
  return (
    <>
      <div className="row row-between">
        <span className="muted">{translate('שאלה {0} מתוך {1}', formatHe(index + 1), formatHe(count))}</span>
        {phase === 'question' &&
          (endsAt > 0 ? (
            <Clock runs>
              {now => <b className="ltr tabular">{formatDuration(Math.max(0, endsAt - now))}</b>}
            </Clock>
          ) : (
            <b>{translate('מושהה')}</b>
          ))}
      </div>
      <strong dir="auto">{wordsInLines(question)}</strong>
      <AnswerTally quiz={quiz} />
      <p className="small muted">
        {phase === 'reveal'
          ? translate('צדקו {0} צופים', formatHe(countRight(quiz)))
          : translate('ענו {0} צופים', formatHe(voters))}
      </p>
      <QuizButtons quiz={quiz} game={game} />
    </>
  );
}

/**
 * After a reveal the main button moves on; in other phases it reveals, which also covers a locked
 * question. With a count of 10, index 9 is the last. That changes only the wording, since the
 * operation sent is 'next' either way.
 */
function QuizButtons({
  quiz: { phase, mode, index, count, endsAt, outcome },
  game: { busy, run },
}: QuizLivePanelProps) {
  // A ladder that the chat has fallen from has no next question.
  const isLast = index >= count - 1 || (mode === 'ladder' && outcome === 'lost');
  // Asks first, because ending also reveals the current question and puts up the final board.
  const end = async () => {
    const sure = await confirm({
      title: translate('לסיים את החידון?'),
      body: translate('השאלה הנוכחית תיחשף והטבלה הסופית תוצג.'),
      confirmLabel: translate('סיים'),
    });
    // Declining sends nothing, and the quiz goes on as it was.
    if (sure) await run('end', {}, translate('החידון הסתיים'));
  };
  // All the buttons are disabled while an operation runs, so a double click does not send 'next'
  // twice and skip a question.
  return (
    <div className="row">
      {phase === 'reveal' ? (
        <Button
          variant="primary"
          disabled={busy}
          onClick={() => void run('next', {}, isLast ? translate('החידון הסתיים') : translate('השאלה הבאה'))}
        >
          {isLast ? translate('לטבלה הסופית') : translate('השאלה הבאה')}
        </Button>
      ) : (
        <Button
          variant="primary"
          icon="eye"
          disabled={busy}
          onClick={() => void run('reveal', {}, translate('התשובה נחשפה'))}
        >
          {translate('חשוף תשובה')}
        </Button>
      )}
      {phase === 'question' && endsAt > 0 && (
        <Button icon="pause" disabled={busy} onClick={() => void run('pause', {}, translate('השעון הושהה'))}>
          {translate('השהה')}
        </Button>
      )}
      {phase === 'question' && endsAt === 0 && (
        <Button icon="play" disabled={busy} onClick={() => void run('resume', {}, translate('השעון ממשיך'))}>
          {translate('המשך')}
        </Button>
      )}
      <Button variant="ghost" disabled={busy} onClick={() => void end()}>
        {translate('סיים')}
      </Button>
    </div>
  );
}

/**
 * The board may be longer; the rest is left out here.
 */
const mostRows = 5;

/**
 * Rows keep the order of `board`, so it has to arrive with the best score first: place 0 gets the
 * mark of the winner. An empty board leaves just the title and the clear button.
 */
function QuizResult({ quiz: { mode, outcome, board }, game }: QuizLivePanelProps) {
  return (
    <>
      <strong>{mode === 'score' ? translate('טבלת המובילים') : ladderTitle(outcome)}</strong>
      <ol className="quiz-board">
        {board.slice(0, mostRows).map(({ user, score }, place) => (
          <li key={user.id} data-first={place === 0 ? '' : undefined}>
            <span className="tabular">{place + 1}</span>
            <Avatar src={user.avatar} name={user.name} size={28} />
            <ViewerName className="grow" name={user.name} />
            <b className="tabular">{formatHe(score)}</b>
          </li>
        ))}
      </ol>
      <div className="row">
        <ClearRoundButton game={game} />
      </div>
    </>
  );
}

/**
 * The last wording is for a ladder that ended with neither a win nor a loss.
 */
function ladderTitle(outcome: QuizState['outcome']): string {
  if (outcome === 'won') return translate('הצ׳אט ניצח!');
  return outcome === 'lost' ? translate('הצ׳אט טעה, המשחק נגמר') : translate('החידון הסתיים');
}
