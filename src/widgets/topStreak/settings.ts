/** What the streamer sets up for the streak: how the settings are read. */
import { clampNumber } from '@/core/model/text/format';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import type { TierBy } from './tiers';

export const leastStreak = 2;

export interface StreakSettings {
  tierBy: TierBy;
  /** From which count on a running streak is shown. */
  minCount: number;
  /** What is shown between streaks. */
  idle: 'best' | 'hide';
  showUser: boolean;
}

export const streakSettings = ({ tierBy, minCount, idle, showUser }: WidgetSettings): StreakSettings => ({
  tierBy: tierBy === 'coins' ? 'coins' : 'count',
  minCount: clampNumber(minCount, leastStreak, leastStreak, Number.POSITIVE_INFINITY),
  idle: idle === 'hide' ? 'hide' : 'best',
  showUser: showUser !== false,
});
