import type { StatsRecord } from '@/core/model/live/stats';

type Streamer = NonNullable<StatsRecord['streamer']>;

/** What every design draws. */
export interface FollowerCount {
  streamer: Streamer;
  title: string;
  /** The followers to show. */
  value: number;
  /** How many of them came in this stream; 0 where that isn't told. */
  fresh: number;
  /** How far milestones are apart; 0 leaves it to the count. */
  step: number;
}
