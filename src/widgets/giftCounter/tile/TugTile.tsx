/*
 * Shows a challenge in which two gifts compete, each side with its count and the rope between
 * them. The rope and the celebration follow useChallengeHits, which looks at both sides together,
 * while each TugSide watches its own count. The row is fixed to left-to-right so that side a stays
 * on the left, as the rope's balance expects.
 */
import type { ReactNode } from 'react';
import {
  compactKMB,
  formatInteger,
  isChallengeRevealed,
  tugBalance,
} from '@/core/model/challenges/giftChallenges';
import { translate } from '@/core/model/text/translate';
import { useRises } from '@/overlay/queues/useRises';
import { hitParity, tugTitle, tugWinText } from '../rules';
import { useChallengeHits } from '../useChallengeHits';
import { ChallengeBadge, ChallengeHero } from './ChallengeHero';
import type { TileProps } from './ChallengeTile';
import { ChallengeTitle } from './ChallengeTitle';
import { CompletionBurst } from './CompletionBurst';
import { TugRope } from './TugRope';
import './tile.css';
import './tug.css';

/** Two gifts that pull at one rope. */
export function TugTile({ view, look, from, demoAt }: TileProps) {
  // The hits come from the sum of both counts, so a gift for either side shakes the rope.
  const { hits, party } = useChallengeHits(view, look, from, demoAt);
  // The default for `rivalImage` matters: undefined would make ChallengeHero fall back on
  // view.image, the picture of the other side's gift.
  const { value, rivalValue = 0, rivalImage = '', target, completions } = view;
  const { showTitle, showGift, showBadge, compact } = look;
  const format = compact ? compactKMB : formatInteger;
  // Above 0 side a leads and b is marked as behind, below 0 the reverse; at 0 neither is.
  const balance = tugBalance(view);
  return (
    <div
      className="gc-tile"
      data-shape="tug"
      data-glow-part="card"
      data-panel="own"
      data-pinned={showBadge && completions > 0 ? '' : undefined}
      data-party={hitParity(party)}
    >
      {showTitle && <ChallengeTitle text={tugTitle(view)} short />}
      <span className="gc-tug" dir="ltr">
        <TugSide side="a" count={value} behind={balance < 0} format={format}>
          {showGift && <ChallengeHero view={view} mystery={!isChallengeRevealed(view)} />}
        </TugSide>
        <TugRope balance={balance} hits={hits} />
        <TugSide side="b" count={rivalValue} behind={balance > 0} format={format}>
          {showGift && <ChallengeHero view={view} image={rivalImage} mystery={false} />}
        </TugSide>
      </span>
      <span className="gc-tug-rule">{translate('מי שמוביל ב-{0} מנצח', format(target))}</span>
      {showBadge && completions > 0 && <ChallengeBadge text={`×${completions}`} />}
      {party > 0 && <CompletionBurst key={party} stamp={tugWinText(view)} />}
    </div>
  );
}

interface TugSideProps {
  side: 'a' | 'b';
  count: number;
  behind: boolean;
  format: (value: number) => string;
  children: ReactNode;
}

/**
 * useRises gets only this side's count, so the pull is marked on the side whose figure rose and
 * not on its rival.
 */
function TugSide({ side, count, behind, format, children }: TugSideProps) {
  return (
    <span className="gc-side" data-side={side} data-behind={behind ? '' : undefined}>
      <span className="gc-side-pull" data-hit={hitParity(useRises(count))}>
        {children}
        <b className="gc-main">{format(count)}</b>
      </span>
    </span>
  );
}
