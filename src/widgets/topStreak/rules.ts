/** Which streak is shown, and how far it has come. */
import type { StatsRecord } from '@/core/model/live/stats';
import type { StreakRecord, TopStreakState } from '@/core/model/live/streamTracker';
import { formatCompact } from '@/core/model/text/numbers';
import { lastTier, streakProgress, streakTier, type TierBy } from './tiers';

export interface ShownStreak {
  key: string;
  name: string;
  avatar: string;
  gift: string;
  image: string;
  count: number;
  /** The coins of one gift. */
  unitCoins: number;
  done: boolean;
  /** It is the stream's best one, and not one that runs. */
  best: boolean;
}

const shown = (
  { user, gift, image, count, unitCoins }: Omit<StreakRecord, 'key'>,
  rest: Pick<ShownStreak, 'key' | 'done' | 'best'>,
): ShownStreak => ({ name: user.name, avatar: user.avatar, gift, image, count, unitCoins, ...rest });

export function runningStreak(state: TopStreakState | undefined, minCount: number): ShownStreak | null {
  const combo = state?.combos.find(({ count }) => count >= minCount);
  // One viewer's next streak of the same gift may have the same key.
  return combo
    ? shown(combo, { key: `${combo.key} ${combo.startedAt}`, done: combo.done, best: false })
    : null;
}

export function bestStreak(
  state: TopStreakState | undefined,
  stored: StatsRecord['topStreak'],
): ShownStreak | null {
  const isBest = { done: true, best: true };
  if (state?.best) return shown(state.best, { key: `best-${state.best.key}`, ...isBest });
  if (!stored) return null;
  const unitCoins = stored.count > 0 ? Math.round(stored.coins / stored.count) : 0;
  return shown({ ...stored, unitCoins }, { key: 'best-legacy', ...isBest });
}

export const streakValue = ({ count, unitCoins }: Pick<ShownStreak, 'count' | 'unitCoins'>, by: TierBy) =>
  by === 'coins' ? count * unitCoins : count;

// ---- The ring, for streaks that run into the thousands ----------------------------------------------

/** Coins that count as much as one gift: the last tier begins at 200 either way. */
const coinsPerUnit = 25;
const lastTierFrom = 200;
const unitsPerStar = 100;
const unitsPerMilestone = 250;
const heats = [10, 60, 200, 500, 1000] as const;
const laterColorsFrom = [500, 750, 1000] as const;
const crownFrom = 1000;

export const ringUnits = (value: number, by: TierBy): number =>
  by === 'coins' ? value / coinsPerUnit : value;

export interface RingModel {
  tier: number;
  /** Full rounds in the last tier. */
  stars: number;
  /** From 0 to 1. */
  fill: number;
  /** From 0 to 5. */
  heat: number;
  color: number;
  crown: boolean;
}

export function ringStreakModel(value: number, by: TierBy): RingModel {
  const units = ringUnits(value, by);
  const tier = streakTier(value, by);
  const isLast = tier === lastTier;
  const beyond = isLast ? Math.max(0, units - lastTierFrom) : 0;
  const reached = (steps: readonly number[]) => steps.filter(step => units >= step).length;
  return {
    tier,
    stars: Math.floor(beyond / unitsPerStar),
    fill: isLast ? (beyond % unitsPerStar) / unitsPerStar : streakProgress(value, by),
    heat: reached(heats),
    color: isLast ? lastTier + reached(laterColorsFrom) : tier,
    crown: units >= crownFrom,
  };
}

/** What is stamped over the ring when a value passes a round number; null when it passes none. */
export function streakMilestone(before: number, value: number, by: TierBy): string | null {
  const reached = Math.floor(ringUnits(value, by) / unitsPerMilestone);
  if (reached < 1 || reached <= Math.floor(ringUnits(before, by) / unitsPerMilestone)) return null;
  const units = reached * unitsPerMilestone;
  return by === 'coins' ? `${formatCompact(units * coinsPerUnit)} 🪙!` : `×${formatCompact(units)}!`;
}

/** How much the count has risen at once, where it was by more than one. */
export const streakJump = (before: number, count: number): number =>
  count - before > 1 ? count - before : 0;

// ---- The sample run ---------------------------------------------------------------------------------

export const demoStep = (count: number): number => {
  const step = Math.max(1, Math.ceil(count / 11));
  return count >= 200 ? Math.min(23, step) : step;
};

/** Before the next step. */
export function demoPause(count: number): number {
  if (count === 0) return 200;
  if (count < 12) return 150;
  return count < 200 ? 95 : 120;
}
