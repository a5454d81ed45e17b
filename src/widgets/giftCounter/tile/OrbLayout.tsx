/*
 * Arranges a challenge around a ball whose liquid stands as high as its progress, with the gift
 * inside the ball and the ladder's stage below the counter. The finished parts come from the
 * caller; only the liquid, the borders and the ladder are made here.
 */
import type { ReactNode } from 'react';
import { challengeProgress, type GiftChallengeView } from '@/core/model/challenges/giftChallenges';
import { hitParity } from '../rules';
import type { ChallengeLook } from '../settings';
import { LadderExtras } from './LadderExtras';
import { LadderTicks } from './LadderTicks';
import { Liquid } from './Liquid';
import './orb.css';

interface OrbLayoutProps {
  view: GiftChallengeView;
  /**
   * Decides only whether the stage borders are drawn on the glass; the liquid shows either way.
   */
  look: Pick<ChallengeLook, 'showBar'>;
  hero: ReactNode;
  title: ReactNode;
  counter: ReactNode;
  hits: number;
}

/** A glass ball that fills up. */
export const OrbLayout = ({ view, look, hero, title, counter, hits }: OrbLayoutProps) => (
  <>
    {title}
    <span className="gc-orb" data-hit={hitParity(hits)} data-glow-part="ring">
      <span className="gc-orb-glass">
        <Liquid progress={challengeProgress(view)} hits={hits} wavy />
        {look.showBar && <LadderTicks view={view} vertical />}
      </span>
      {hero}
    </span>
    {counter}
    <LadderExtras view={view} />
  </>
);
