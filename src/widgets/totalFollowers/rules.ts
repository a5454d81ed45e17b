/** Milestones, tiers and levels of a channel's follower count. */
import { translate, translatedOnce } from '@/core/model/text/translate';

export interface Milestone {
  /** The next round number above the count. */
  target: number;
  /** How far milestones are apart. */
  step: number;
}

/** How many digits follow the leading one; by logarithm, 1000 would come out a hair below 3. */
const digitsAfterFirst = (count: number): number => BigInt(Math.floor(count)).toString().length - 1;

/** A `step` below 1 stands for the place of the count's leading digit, and ten at the least. */
export function nextMilestone(count: number, step = 0): Milestone {
  const from = Number.isFinite(count) ? Math.max(0, count) : 0;
  const apart = step >= 1 ? Math.round(step) : 10 ** digitsAfterFirst(Math.max(10, from));
  return { target: (Math.floor(from / apart) + 1) * apart, step: apart };
}

/** How far the count has come from the last milestone to the next, in percent. */
export function milestoneProgress(count: number, { target, step }: Milestone): number {
  return Math.min(100, Math.max(0, ((count - (target - step)) / step) * 100));
}

export const followerTiers = ['bronze', 'silver', 'gold', 'platinum', 'diamond'] as const;
export type FollowerTier = (typeof followerTiers)[number];

export const followerTierLabels = translatedOnce(
  (): Record<FollowerTier, string> => ({
    bronze: translate('ארד'),
    silver: translate('כסף'),
    gold: translate('זהב¦tier'),
    platinum: translate('פלטינה'),
    diamond: translate('יהלום'),
  }),
);

export interface FollowerLevel {
  tier: FollowerTier;
  /** One higher at each round number. */
  level: number;
  target: number;
  from: number;
}

export function followerLevel(count: number): FollowerLevel {
  const followers = Math.max(0, Math.floor(count));
  const digits = digitsAfterFirst(Math.max(10, followers));
  const lead = Math.floor(followers / 10 ** digits);
  const { target, step } = nextMilestone(followers);
  return {
    tier: followerTiers[Math.min(4, Math.max(0, digits - 2))]!,
    level: 9 * (digits - 1) + lead + 1,
    target,
    from: target - step,
  };
}
