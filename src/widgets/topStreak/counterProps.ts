import type { ShownStreak } from './rules';
import type { TierBy } from './tiers';

/** What each look draws. */
export interface CounterProps {
  streak: ShownStreak;
  /** What ranks the streak. */
  value: number;
  tier: number;
  tierBy: TierBy;
  /** How often the count has risen since the streak is on show. */
  hits: number;
  showUser: boolean;
}
