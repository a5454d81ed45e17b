/*
 * Shows where a ladder challenge stands: the current stage, the prize and figure of the next one,
 * and for a moment a stamp for a stage just completed. The position is derived from value and
 * target at each render; only the stamp needs state, which useReachedStage keeps by comparing the
 * stage with the one before.
 */
import { useEffect, useRef, useState } from 'react';
import { translateRich } from '@/core/language/translator';
import {
  formatInteger,
  type GiftChallengeView,
  ladderPosition,
  ladderStageCount,
  proportionalCeil,
} from '@/core/model/challenges/giftChallenges';
import { onwardArrow } from '@/core/model/text/onwardArrow';
import { isolateText } from '@/core/model/text/textDirection';
import { translate } from '@/core/model/text/translate';
import { StreamersWords } from '@/overlay/text/StreamersWords';
import { hasLongWord } from '@/overlay/text/textParts';
import { ladderStageText } from '../rules';
import './ladder.css';

const stampMs = 1600;

/** The stage of a ladder with what it is worth; nothing for any other challenge. */
export function LadderExtras({ view }: { view: GiftChallengeView }) {
  // The panel is a component of its own so that its hooks run only for ladders.
  return view.mechanic === 'ladder' ? <LadderPanel view={view} /> : null;
}

function LadderPanel({ view }: { view: GiftChallengeView }) {
  const { value, target, stages = [] } = view;
  const count = ladderStageCount(view);
  // `stage` counts the completed stages and so is also the index of the next prize: after one
  // stage, stages[1] lies ahead. Once it equals `count` nothing does, and prize and next figure
  // are left out.
  const { stage } = ladderPosition(value, target, count);
  // A missing or blank prize ends up falsy, which hides its line but not the figure of the next
  // stage.
  const prize = stages[stage]?.trim();
  const reached = useReachedStage(stage);
  return (
    <span className="gc-ladder" data-hyphens={prize && hasLongWord(prize) ? '' : undefined}>
      <b>{ladderStageText(view)}</b>
      {stage < count && (
        <>
          {prize && (
            <span className="gc-prize mo-sentence">
              {translateRich(
                'פרס: {0}',
                <bdi>
                  <StreamersWords text={prize} />
                </bdi>,
              )}
            </span>
          )}
          <span className="gc-next">
            {onwardArrow().trimStart()}
            {formatInteger(proportionalCeil(target, count, stage + 1))}
          </span>
        </>
      )}
      {reached > 0 && (
        <span key={reached} className="gc-stage-stamp" data-own-color="">
          {stageText(reached, stages[reached - 1]?.trim())}
        </span>
      )}
    </span>
  );
}

/**
 * Here `stage` counts from 1, so the caller takes the prize at `reached - 1`. The prize is
 * isolated so that its writing direction can't disturb the sentence around it.
 */
const stageText = (stage: number, prize: string | undefined): string =>
  prize ? translate('שלב {0}: {1}', stage, isolateText(prize)) : translate('שלב {0}!', stage);

/** The stage that has just been completed; 0 a moment later. */
function useReachedStage(stage: number): number {
  // Begins with the stage at mount, so a ladder that is already partly climbed shows no stamp when
  // it appears.
  const before = useRef(stage);
  const [reached, setReached] = useState(0);
  useEffect(() => {
    const isHigher = stage > before.current;
    before.current = stage;
    // A jump from stage 1 to 3 stamps only 3, and a fall clears a stamp that still shows.
    setReached(isHigher ? stage : 0);
    if (!isHigher) return;
    const timer = setTimeout(() => setReached(0), stampMs);
    // Without this, the timer of an earlier stage would cut short the stamp of the next one.
    return () => clearTimeout(timer);
  }, [stage]);
  return reached;
}
