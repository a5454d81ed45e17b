import type { StatsRecord } from '@/core/model/live/stats';

/** Twenty minutes of the timeline. */
const trendSamples = 40;
const sampleSeconds = 30;

/** The steps from each value to the next; a count that fell, as after a reset, rose by nothing. */
export const increments = (series: readonly number[]): number[] =>
  series.slice(1).map((value, i) => Math.max(0, value - series[i]!));

export interface Trends {
  minutes: number;
  viewers: number[];
  likes: number[];
  coins: number[];
}

export function trendsOf(stats: StatsRecord): Trends {
  const samples = stats.timeline.slice(-trendSamples);
  const series = (field: 'viewers' | 'likes' | 'coins') => [
    ...samples.map(sample => sample[field]),
    stats[field],
  ];
  return {
    minutes: Math.round((samples.length * sampleSeconds) / 60),
    viewers: series('viewers'),
    likes: increments(series('likes')),
    coins: increments(series('coins')),
  };
}
