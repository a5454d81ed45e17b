/*
 * Draws the end of the quiz: a title, and below it the best players if the board is wanted and has
 * any. The rows are cut from the board in the order in which it comes, so the first one gets the
 * crown without any sorting here.
 */
import { formatNumber } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { Face } from '@/overlay/art/Face';
import { CrownIcon } from '@/overlay/party/icons/CrownIcon';
import { TrophyIcon } from '@/overlay/party/icons/TrophyIcon';
import { NameLine } from '@/overlay/text/NameLine';
import type { QuizState } from '../rules';

interface ResultViewProps {
  state: QuizState;
  showBoard: boolean;
}

/**
 * The board in the state can be longer: the round keeps up to 10 players.
 */
const mostRows = 5;

/** How it ended, and who knew most. */
export function ResultView({ state: { mode, outcome, board }, showBoard }: ResultViewProps) {
  // With the board hidden or empty there are no rows, and that changes the title too: a score quiz
  // then says how it ended instead of announcing the leaders.
  const rows = showBoard ? board.slice(0, mostRows) : [];
  return (
    <div className="qz-result">
      <h3 className="qz-title">
        {outcome !== 'lost' && <TrophyIcon size={18} />}
        {mode === 'score' && rows.length > 0 ? translate('טבלת המובילים') : endTitle(outcome)}
      </h3>
      {rows.length > 0 && (
        <div className="qz-board">
          {rows.map(({ user, score, right }, place) => (
            <div key={user.id} className="qz-row" data-own-color="" data-first={place === 0 ? '' : undefined}>
              <b className="qz-place">{place === 0 ? <CrownIcon size={12} /> : place + 1}</b>
              <Face user={user} size={16} />
              <span className="qz-name">
                <NameLine name={user.name} />
              </span>
              <small>{translate('{0} נכונות', formatNumber(right))}</small>
              <b className="qz-score">{formatNumber(score)}</b>
            </div>
          ))}
        </div>
      )}
    </div>
  );
}

/**
 * The last text is for 'none': a score quiz, or a ladder that was ended before it was won or lost.
 */
function endTitle(outcome: QuizState['outcome']): string {
  if (outcome === 'won') return translate('הצ׳אט ניצח את החידון!');
  return outcome === 'lost' ? translate('תשובה שגויה, המשחק נגמר') : translate('החידון הסתיים');
}
