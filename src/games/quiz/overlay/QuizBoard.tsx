/*
 * Draws the whole quiz panel for one state: the top bar, the time bar, then the question or, in
 * the final phase, the result, with confetti when the chat has done well. The time left is read
 * once here and handed to the top bar, while the time bar runs by itself from the same end time. A
 * sample doesn't run its clock.
 */
import { memo } from 'react';
import { PartyConfetti } from '@/overlay/party/PartyConfetti';
import { useCountdown } from '@/overlay/party/useCountdown';
import { useIsFresh } from '@/overlay/party/useIsFresh';
import type { PartyScene } from '@/overlay/party/usePartyOverlay';
import { TimeBar } from '@/overlay/timeBar/TimeBar';
import { countRight, type QuizState } from '../rules';
import { QuestionView } from './QuestionView';
import { ResultView } from './ResultView';
import { TopBar } from './TopBar';
import './quiz.css';

interface QuizBoardProps extends PartyScene<QuizState> {
  showBoard: boolean;
}

const urgentMs = 5000;

export const QuizBoard = memo(function QuizBoard({
  state,
  sample,
  stillAt,
  look,
  root,
  showBoard,
}: QuizBoardProps) {
  const { id, phase, index, endsAt, seconds, outcome } = state;
  // A paused question has endsAt 0 and so counts as untimed. The phase matters too, because once
  // the answer is shown endsAt holds the moment of the reveal, not a deadline.
  const isTimed = phase === 'question' && endsAt > 0;
  const left = useCountdown(isTimed ? endsAt : 0, isTimed && !sample, stillAt);
  // 5000 is still urgent, 0 no longer is: the mark goes when the clock has run out.
  const isUrgent = isTimed && left > 0 && left <= urgentMs;
  // Confetti belongs to a moment: the end of the quiz in the final phase, the reveal before it,
  // which is what endsAt holds by then.
  const isFresh = useIsFresh(phase === 'final' ? state.endedAt : endsAt);
  // A score quiz ends with outcome 'none', so there somebody on the board makes the success; a
  // lost ladder is none, whatever the board says.
  const isSuccess =
    phase === 'final'
      ? outcome !== 'lost' && state.board.length > 0
      : phase === 'reveal' && countRight(state) > 0;
  return (
    <section
      {...root}
      className="qz"
      data-phase={phase}
      data-urgent={isUrgent ? '' : undefined}
      data-panel="own"
      data-glow-part="card"
    >
      <TopBar state={state} left={isTimed ? left : null} />
      <div className="qz-time">
        {isTimed && (
          <TimeBar
            endsAt={endsAt}
            totalMs={1000 * seconds}
            runs={!sample}
            stillAt={stillAt}
            className="qz-time-left"
          />
        )}
      </div>
      {phase === 'final' ? (
        <ResultView state={state} showBoard={showBoard} />
      ) : (
        <QuestionView state={state} showHint={look.showHint} />
      )}
      {look.confetti && isSuccess && isFresh && (
        <PartyConfetti
          burst={`${id}-${index}-${phase}`}
          colors={['#ffd34d', '#2ee6a0', '#ffffff', look.accent]}
        />
      )}
    </section>
  );
});
