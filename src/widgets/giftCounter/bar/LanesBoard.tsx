import type { CSSProperties } from 'react';
import { challengeProgress, type GiftChallengeView } from '@/core/model/challenges/giftChallenges';
import { FitBox } from '@/overlay/fitting/FitBox';
import type { SharedProps } from '../ChallengeItem';
import { ChallengeLane } from './ChallengeLane';
import './lanes.css';
import { useGradually } from './useGradually';

/** All challenges as a race to their targets. */
export function LanesBoard({ items, look, demoAt }: SharedProps) {
  const views = useGradually(items);
  const leader = leaderOf(views);
  return (
    <FitBox>
      <div className="gc-lanes" style={{ '--gap': Math.max(4, look.gap / 2) } as CSSProperties}>
        {views.map(view => (
          <ChallengeLane key={view.id} view={view} look={look} leads={view === leader} demoAt={demoAt} />
        ))}
      </div>
    </FitBox>
  );
}

/** The one that is further than all others; none while two share the lead. */
function leaderOf(items: readonly GiftChallengeView[]): GiftChallengeView | null {
  const best = Math.max(...items.map(challengeProgress));
  const leaders = items.filter(view => challengeProgress(view) === best);
  return best > 0 && leaders.length === 1 ? leaders[0]! : null;
}
