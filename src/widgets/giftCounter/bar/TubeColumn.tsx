/*
 * Draws a single challenge as an upright tube with its gift above and its counter, title, clock
 * and stage text below. The hits from useChallengeHits go to gift, tube, liquid and counter alike,
 * so that they react to the same gift together. The percentage is rounded down, so 99.6 reads 99%
 * and the tube doesn't claim 100 too early.
 */
import { memo } from 'react';
import {
  challengeProgress,
  type GiftChallengeView,
  isChallengeRevealed,
  percentOneDecimal,
} from '@/core/model/challenges/giftChallenges';
import { TextLine } from '@/overlay/text/TextLine';
import { useReached } from '@/overlay/time/useReached';
import { hitParity, ladderStageText, shownChallengeTitle } from '../rules';
import type { ChallengeLook } from '../settings';
import { ChallengeCounter } from '../tile/ChallengeCounter';
import { ChallengeHero } from '../tile/ChallengeHero';
import { LadderTicks } from '../tile/LadderTicks';
import { Liquid } from '../tile/Liquid';
import { RaceClock } from '../tile/RaceClock';
import { useChallengeHits } from '../useChallengeHits';
import './tubes.css';

interface TubeColumnProps {
  /**
   * Compared by identity, since the column is memoized: a change must bring a new object.
   */
  view: GiftChallengeView;
  look: ChallengeLook;
  demoAt?: number;
}

/** One challenge as a test tube. */
export const TubeColumn = memo(function TubeColumn({ view, look, demoAt }: TubeColumnProps) {
  const { hits, party } = useChallengeHits(view, look, undefined, demoAt);
  const { value, target } = view;
  // The hook can't be skipped for a challenge without an end, so that one passes 0.
  const over = useReached(view.endsAt ?? 0);
  return (
    <div className="gc-column-tube" data-glow-part="card" data-panel="own">
      {look.showGift && (
        <ChallengeHero
          view={view}
          mystery={!isChallengeRevealed(view)}
          animated={look.animated}
          play={hits}
          party={party}
        />
      )}
      <span
        className="gc-tube"
        data-hit={hitParity(hits)}
        data-full={value >= target ? '' : undefined}
        data-over={over ? '' : undefined}
        data-glow-part="bar"
      >
        <Liquid progress={challengeProgress(view)} hits={hits} />
        <LadderTicks view={view} vertical />
        <span className="gc-tube-percent">{Math.floor(percentOneDecimal(value, target))}%</span>
      </span>
      <ChallengeCounter view={view} look={look} hits={hits} />
      {look.showTitle && <TextLine className="gc-tube-title" text={shownChallengeTitle(view)} />}
      <RaceClock view={view} />
      {view.mechanic === 'ladder' && <span className="gc-stage-text">{ladderStageText(view)}</span>}
    </div>
  );
});
