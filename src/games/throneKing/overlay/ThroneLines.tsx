/*
 * Writes the sentences under the name plate: the length of the reign, the gap that the nearest
 * rival must close, and how to take the seat. An ended round replaces them all with one closing
 * line. Each sentence goes through Line, which fits its text separately, so a long name in one
 * does not shrink the others.
 */
import type { ReactNode } from 'react';
import { translateRich } from '@/core/language/translator';
import { formatNumber } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { useNow } from '@/core/time/useNow';
import { Face } from '@/overlay/art';
import { NameInSentence } from '@/overlay/text/NameInSentence';
import { useFittedText } from '@/overlay/text/useFittedText';
import { reignText, seatedViewer, type ThroneState } from '../rules';

interface ThroneLinesProps {
  throne: ThroneState;
  /**
   * These switches govern the lines of a throne in play; the closing line of an ended round
   * ignores them.
   */
  shows: { reign: boolean; challenger: boolean; hint: boolean };
}

/** What is to be said of the throne: how long the king reigns, who is next, and how to get there. */
export function ThroneLines({ throne, shows }: ThroneLinesProps) {
  const { phase, king, court, since, minGift } = throne;
  // A since of 0 means that no start is known, and counting from it would give a reign of decades.
  // After the end the reign must not grow any more.
  const reigns = shows.reign && king !== null && since > 0 && phase !== 'ended';
  // The one-second tick is asked for only while the reign line is there. The hook has to stay
  // above the return for an ended round.
  const now = useNow(reigns, 1000);
  if (phase === 'ended')
    return (
      <Line>{seatedViewer(throne) ? translate('המלך שניצח בסיבוב') : translate('הסיבוב נגמר בלי מלך')}</Line>
    );

  // The court is sorted with the most coins first, so the first who is not the king is the nearest
  // rival. Without a king this finds the leader of the court, but missing is then 0 and no line
  // appears.
  const challenger = court.find(({ id }) => id !== king?.id);
  // A tie does not overtake, hence the 1: a king with 500 coins and a rival with 420 give 81, and
  // at 500 each the rival still needs 1.
  const missing = king && challenger ? king.coins - challenger.coins + 1 : 0;
  return (
    <>
      {reigns && <Line>{translate('שולט כבר {0}', reignText(now - since))}</Line>}
      {shows.challenger && challenger && missing > 0 && (
        <Line face={<Face user={challenger} size={11} glow={false} />}>
          {translateRich(
            '{0} צריך עוד {1} כדי לעקוף',
            <NameInSentence name={challenger.name} />,
            formatNumber(missing),
          )}
        </Line>
      )}
      {shows.hint && phase !== 'idle' && (
        <Line>
          {minGift > 1
            ? translate('שלחו מתנה של {0} מטבעות ומעלה כדי לתפוס את הכס', formatNumber(minGift))
            : translate('מי ששולח הכי הרבה יושב על הכס')}
        </Line>
      )}
    </>
  );
}

/** One line, whose letters get smaller before anything is cut. */
function Line({ face, children }: { face?: ReactNode; children: ReactNode }) {
  // The ref sits on the box around the sentence and not on the whole line, so the face beside it
  // keeps its size.
  const place = useFittedText<HTMLDivElement>();
  return (
    <div className="th-line">
      {face}
      <div ref={place} className="mo-place th-line-text">
        <span className="mo-sentence" dir="auto">
          {children}
        </span>
      </div>
    </div>
  );
}
