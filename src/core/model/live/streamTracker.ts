import type { ChatUser } from '../events/events';

/** What the host follows beyond the statistics: recent pace, gift streaks, and how each viewer takes part. */

export interface StreamTotals {
  likes: number;
  comments: number;
  shares: number;
  follows: number;
  gifts: number;
  coins: number;
}

export const emptyTotals = (): StreamTotals => ({
  likes: 0,
  comments: 0,
  shares: 0,
  follows: 0,
  gifts: 0,
  coins: 0,
});

export type TrackerWindow = 'm1' | 'm5' | 'm15' | 'm60';

export interface StatsTrackerSample {
  at: number;
  /** Totals of the last 1, 5, 15 and 60 minutes. */
  sums: Record<TrackerWindow, StreamTotals>;
  /** One figure a minute over the last 30 minutes, oldest first. */
  minutes: Record<keyof StreamTotals, number[]>;
  /** Viewer counts, one a minute, newest last. */
  viewers: number[];
  streamStart: number;
  /** Over all streams since `lifetimeSince`, the current one included. */
  lifetime: StreamTotals;
  lifetimeSince: number;
}

export interface StreakRecord {
  key: string;
  user: ChatUser;
  gift: string;
  image: string;
  count: number;
  /** The value of one gift. */
  unitCoins: number;
}

export interface GiftComboState extends StreakRecord {
  startedAt: number;
  /** An ended combo stays in the list for a few seconds. */
  done: boolean;
}

export interface TopStreakState {
  combos: GiftComboState[];
  best: StreakRecord | null;
}

export interface EngagementCounts {
  likes: number;
  /** Messages and shares count at most once in 10 seconds per viewer. */
  chats: number;
  shares: number;
  /** Follows and subscriptions count once per viewer and stream. */
  follows: number;
  subs: number;
  coins: number;
}

export interface Engager {
  user: ChatUser;
  counts: EngagementCounts;
}

interface StreamTrackerState {
  stats: StatsTrackerSample;
  topStreak: TopStreakState;
  engagers: Engager[];
}

declare module './live' {
  interface GamesState {
    /** Missing until the host's first message. */
    stats?: StreamTrackerState;
  }
}
