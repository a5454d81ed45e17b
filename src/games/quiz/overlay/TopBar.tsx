/*
 * Draws the line above the question: which question it is, or the pack's name once the quiz is
 * over, then the ladder and the clock. The clock's place is kept for the whole question phase and
 * shows a lock while no time runs, as in a pause.
 */
import { formatNumber } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { LockIcon } from '@/overlay/party/icons/LockIcon';
import { NameLine } from '@/overlay/text/NameLine';
import { clockText } from '@/overlay/time/clockText';
import type { QuizState } from '../rules';

interface TopBarProps {
  state: QuizState;
  /** Milliseconds on the clock; null while none runs. */
  left: number | null;
}

/** How far the quiz is. */
export function TopBar({ state, left }: TopBarProps) {
  const { phase, packName, index, count, mode } = state;
  return (
    <header className="qz-top">
      <span className="qz-step">
        {phase === 'final' ? (
          <NameLine name={packName || translate('חידון')} />
        ) : (
          translate('שאלה {0} מתוך {1}', formatNumber(index + 1), formatNumber(count))
        )}
      </span>
      {mode === 'ladder' && count > 1 && <Ladder state={state} />}
      {phase === 'question' && (
        <b className="qz-clock" dir="ltr">
          {left === null ? <LockIcon size={10} /> : clockText(left)}
        </b>
      )}
    </header>
  );
}

/**
 * A longer quiz still gets 15 rungs, so from index 15 on they are all lit and none is the current
 * one.
 */
const mostRungs = 15;

/** What the chat has climbed. */
function Ladder({ state: { phase, index, count, correct, outcome } }: { state: QuizState }) {
  // The current rung lights up only when its question is passed. At index 3 rungs 0 to 2 are lit,
  // and rung 3 joins them at the reveal unless the ladder is lost. While the answer is hidden,
  // correct is -1 and the rung stays dark.
  const isPassed = (phase === 'reveal' || phase === 'final') && correct >= 0 && outcome !== 'lost';
  return (
    <span className="qz-ladder" aria-hidden="true">
      {Array.from({ length: Math.min(count, mostRungs) }, (_, rung) => (
        <i
          key={rung}
          data-lit={rung < index || (rung === index && isPassed) ? '' : undefined}
          data-current={rung === index ? '' : undefined}
        />
      ))}
    </span>
  );
}
