/*
 * Draws a single challenge as a lane: a head with title, clock and numbers, and below it a track
 * on which something moves. The mechanic decides the shape: a tug shows both scores and a
 * TugTrack, anything else shows value over target and a RunningTrack. useChallengeHits turns
 * changes of the view into `hits`, which both head and track use for their reaction, and `party`,
 * which brings up the burst. The lane doesn't know the others, so whoever lays out the board must
 * say whether it leads.
 */
import { memo } from 'react';
import {
  challengeProgress,
  compactKMB,
  formatInteger,
  type GiftChallengeView,
  isChallengeRevealed,
  tugBalance,
} from '@/core/model/challenges/giftChallenges';
import { CoinIcon } from '@/overlay/art/CoinIcon';
import { TextLine } from '@/overlay/text/TextLine';
import { useReached } from '@/overlay/time/useReached';
import { hitParity, ladderStageText, shownChallengeTitle, tugTitle, tugWinText } from '../rules';
import type { ChallengeLook } from '../settings';
import { ChallengeHero } from '../tile/ChallengeHero';
import { CompletionBurst } from '../tile/CompletionBurst';
import { Filling } from '../tile/FillBar';
import { LadderTicks } from '../tile/LadderTicks';
import { movedAlong } from '../tile/movedAlong';
import { RaceClock } from '../tile/RaceClock';
import { useChallengeHits } from '../useChallengeHits';
import './lanes.css';

interface ChallengeLaneProps {
  /**
   * The lane is memoized and compares this by identity, so a changed challenge has to come as a
   * new object. One altered in place would not be drawn again.
   */
  view: GiftChallengeView;
  look: ChallengeLook;
  /** Further than all others. */
  leads: boolean;
  demoAt?: number;
}

/** One challenge as a runner on its lane. */
export const ChallengeLane = memo(function ChallengeLane({ view, look, leads, demoAt }: ChallengeLaneProps) {
  // `party` stays unseen at 0. Above that it is also the key of the burst, so a further completion
  // mounts a new one and its animation starts from the beginning.
  const { hits, party } = useChallengeHits(view, look, undefined, demoAt);
  // A view may come without a rival's score, which then counts as 0.
  const { value, rivalValue = 0, target, countBy } = view;
  const format = look.compact ? compactKMB : formatInteger;
  const isTug = view.mechanic === 'tug';
  // Hooks have to run at every render, so a challenge without an end passes 0 instead of skipping
  // the call.
  const over = useReached(view.endsAt ?? 0);
  const hit = hitParity(hits);
  return (
    <div
      className="gc-lane"
      data-glow-part="card"
      data-panel="own"
      data-over={over ? '' : undefined}
      data-leads={leads ? '' : undefined}
    >
      <span className="gc-lane-head">
        {look.showTitle && (
          <span className="gc-lane-title">
            {leads && <span data-noglow="">👑</span>}
            <TextLine text={isTug ? tugTitle(view) : shownChallengeTitle(view)} />
          </span>
        )}
        <RaceClock view={view} />
        {view.mechanic === 'ladder' && <span className="gc-stage-text">{ladderStageText(view)}</span>}
        <span className="gc-lane-numbers">
          {isTug ? (
            <b className="gc-lane-tug" data-hit={hit}>
              <bdi>{format(value)}</bdi>:<bdi>{format(rivalValue)}</bdi>
            </b>
          ) : (
            <span className="gc-counter" dir="ltr">
              {countBy === 'coins' && <CoinIcon className="gc-coin" />}
              <b className="gc-main" data-hit={hit}>
                {format(value)}
              </b>
              <span className="gc-rest">/{format(target)}</span>
            </span>
          )}
        </span>
      </span>
      {isTug ? <TugTrack view={view} hits={hits} /> : <RunningTrack view={view} hits={hits} />}
      {party > 0 && (
        <span className="gc-lane-burst">
          <CompletionBurst key={party} stamp={isTug ? tugWinText(view) : undefined} />
        </span>
      )}
    </div>
  );
});

/**
 * Shared by both tracks, which place their runner differently. RunningTrack goes from 0 to 100, so
 * a progress of 0.36 stands at 36. TugTrack starts from the middle: a balance of 0 puts the knot
 * at 50, 1 at 0 beside the counted gift, and -1 at 100 beside the rival.
 */
interface TrackProps {
  view: GiftChallengeView;
  hits: number;
}

const RunningTrack = ({ view, hits }: TrackProps) => (
  <span className="gc-track">
    <span className="gc-lane-way" data-glow-part="bar">
      <Filling view={view} />
      <LadderTicks view={view} />
    </span>
    <span className="gc-flag" data-noglow="">
      🏁
    </span>
    <span className="gc-runner-way" style={movedAlong(100 * challengeProgress(view))}>
      <span className="gc-runner" data-hit={hitParity(hits)}>
        <ChallengeHero view={view} mystery={!isChallengeRevealed(view)} />
      </span>
    </span>
  </span>
);

/** The counted gift stands where the lane begins, its rival at the end, and the knot goes to whoever leads. */
const TugTrack = ({ view, hits }: TrackProps) => (
  <span className="gc-track" data-tug="">
    <span className="gc-lane-way gc-lane-rope" data-glow-part="bar">
      <i className="gc-rope-middle" />
    </span>
    <ChallengeHero view={view} mystery={!isChallengeRevealed(view)} />
    <ChallengeHero view={view} image={view.rivalImage ?? ''} mystery={false} />
    <span className="gc-runner-way" style={movedAlong(50 - 50 * tugBalance(view))}>
      <span className="gc-runner" data-hit={hitParity(hits)}>
        <i className="gc-knot" />
      </span>
    </span>
  </span>
);
