import type { StatsRecord } from '@/core/model/live/stats';

export type Metric = 'viewers' | 'likes' | 'coins';

export interface ChartPoint {
  t: number;
  v: number;
}

/** What was noted during the stream, and how it stands now. */
export function chartPoints(stats: StatsRecord, metric: Metric, now: number): ChartPoint[] {
  const { timeline } = stats;
  return [
    ...timeline.map(sample => ({ t: sample.t, v: sample[metric] })),
    { t: Math.max(now, timeline.at(-1)?.t ?? 0), v: stats[metric] },
  ];
}

const samplesARow = 10;
const mostRows = 48;

/** A sample every five minutes, the newest first. */
export const tableRows = (timeline: StatsRecord['timeline']): StatsRecord['timeline'] =>
  timeline
    .toReversed()
    .filter((_, place) => place % samplesARow === 0)
    .slice(0, mostRows);
