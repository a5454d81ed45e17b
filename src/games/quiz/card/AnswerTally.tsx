/*
 * Lists the answers with their letter, votes and share, and a bar as wide as the share. Everything
 * is matched by place, so answers, votes and letters must keep the same order. As long as
 * `correct` equals no place, no row is marked and the bars are all blue.
 */
import { votePercents } from '@/core/model/games/party/votePercents';
import { formatHe } from '@/core/model/text/numbers';
import { streamersWords } from '@/overlay/text/textParts';
import { answerLetters, type QuizState } from '../rules';

/** What the chat answers, and the right answer as soon as it is known. */
export function AnswerTally({ quiz: { answers, votes, correct } }: { quiz: QuizState }) {
  // Worked out once for the whole list, since a share depends on the votes for the other answers
  // too.
  const percents = votePercents(votes);
  return (
    <ol className="quiz-tally">
      {answers.map((answer, place) => (
        <li key={place} data-right={place === correct ? '' : undefined}>
          <b>{answerLetters[place]}</b>
          <span className="grow">
            <bdi>{streamersWords(answer)}</bdi>
          </span>
          <span className="muted tabular">{formatHe(votes[place] ?? 0)}</span>
          <span className="ltr tabular">{percents[place]}%</span>
          <i
            className="own-colors"
            style={{
              width: `${percents[place]}%`,
              background: place === correct ? '#2ee6a0' : '#6ea8ff',
            }}
          />
        </li>
      ))}
    </ol>
  );
}
