/** What the streamer sets up for the streak: how the settings are read. */
import { choice, flag, number, readSettings } from '@/core/model/widgets/settingTable';
import type { WidgetSettings } from '@/core/model/widgets/widget';

export const leastStreak = 2;

export const streakTable = {
  tierBy: choice('count', 'coins'),
  /** From which count on a running streak is shown. */
  minCount: number(leastStreak, leastStreak, Number.POSITIVE_INFINITY),
  /** What is shown between streaks. */
  idle: choice('best', 'hide'),
  showUser: flag(),
};

export const streakSettings = (settings: WidgetSettings) => readSettings(streakTable, settings);
