/*
 * Draws the question, its answers with their share of the votes, and the footer. The marks are
 * data attributes derived from the phase and the votes at each render, with no state kept here.
 */
import { votePercents } from '@/core/model/games/party/votePercents';
import { TickIcon } from '@/overlay/party/icons/TickIcon';
import { FittedText } from '@/overlay/text/FittedText';
import { answerLetters, chatsPick, type QuizState } from '../rules';
import { QuizFooter } from './QuizFooter';

interface QuestionViewProps {
  state: QuizState;
  showHint: boolean;
}

export function QuestionView({ state, showHint }: QuestionViewProps) {
  const { phase, mode, question, answers, votes, correct } = state;
  const percents = votePercents(votes);
  // Zero until the first vote, which is checked below before dividing: 9 of 23 votes fill about
  // 0.39 of the width.
  const answered = votes.reduce((sum, count) => sum + count, 0);
  const isRevealed = phase === 'reveal';
  // On the ladder the chat's pick is marked only once the question is closed; -1 matches no place,
  // so nothing is marked before.
  const picked = mode === 'ladder' && phase !== 'question' ? chatsPick(votes) : -1;
  // React writes an attribute for an empty string and leaves it out for undefined, so styles can
  // ask whether it is there.
  const mark = (is: boolean) => (is ? '' : undefined);
  return (
    <>
      <div className="qz-question" data-own-color="">
        <FittedText text={question} className="qz-question-text" />
      </div>
      {/* An answer may have 80 letters, and all other texts be half as large again. */}
      <div className="qz-answers" data-count={answers.length} data-meant="small">
        {answers.map((answer, place) => (
          <div
            key={place}
            className="qz-answer"
            data-own-color=""
            data-place={place}
            data-right={mark(isRevealed && place === correct)}
            data-wrong={mark(isRevealed && place !== correct)}
            data-picked={mark(place === picked)}
          >
            <i
              className="qz-fill"
              style={{ transform: `scaleX(${answered > 0 ? (votes[place] ?? 0) / answered : 0})` }}
            />
            <b className="qz-letter">{answerLetters[place]}</b>
            <FittedText text={answer} className="qz-answer-text" />
            <span className="qz-share">
              {isRevealed && place === correct && <TickIcon size={11} />}
              {answered > 0 && <span dir="ltr">{percents[place]}%</span>}
            </span>
          </div>
        ))}
      </div>
      <QuizFooter state={state} showHint={showHint} />
    </>
  );
}
