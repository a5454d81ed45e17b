/** What the figures say: each one's value, how much it has grown lately, and its curve. */
import type { StatsRecord } from '@/core/model/live/stats';
import type { StatsMetric } from '@/core/model/live/statsMetrics';
import type { StatsTrackerSample, StreamTotals, TrackerWindow } from '@/core/model/live/streamTracker';
import { formatCompact, formatNumber } from '@/core/model/text/numbers';

export interface Reading {
  value: number;
  /** Null where nothing is known of it. */
  delta: number | null;
  /** The last half hour, the oldest first. */
  series: readonly number[];
}

const hourMs = 3_600_000;
const minuteMs = 60_000;
const minutesOf: Record<TrackerWindow, number> = { m1: 1, m5: 5, m15: 15, m60: 60 };

/** A sum of so long as it would be in an hour; a stream younger than a minute counts as one of a minute. */
export function perHourRate(sum: number, elapsedMs: number): number {
  const elapsed = elapsedMs > 0 ? Math.min(hourMs, Math.max(minuteMs, elapsedMs)) : hourMs;
  return Math.round((sum * hourMs) / elapsed);
}

const inThisStream = (stats: StatsRecord, total: keyof StreamTotals): number =>
  stats[total === 'comments' ? 'messages' : total];

export function metricValue(
  metric: StatsMetric,
  stats: StatsRecord,
  sample: StatsTrackerSample | null | undefined,
  window: TrackerWindow,
  carry: boolean,
): Reading {
  switch (metric) {
    case 'viewers': {
      const series = sample?.viewers ?? [];
      const before = series.at(-1 - minutesOf[window]);
      return { value: stats.viewers, delta: before === undefined ? null : stats.viewers - before, series };
    }
    case 'coinsPerHour': {
      if (!sample) return { value: 0, delta: null, series: [] };
      const elapsed = sample.at - (sample.streamStart || stats.startedAt);
      return {
        value: perHourRate(sample.sums.m60.coins, elapsed),
        delta: null,
        series: sample.minutes.coins,
      };
    }
    case 'likesPerMin':
      return { value: sample?.sums.m1.likes ?? 0, delta: null, series: sample?.minutes.likes ?? [] };
    default: {
      const carried = carry ? sample?.lifetime?.[metric] : undefined;
      return {
        value: carried ?? inThisStream(stats, metric),
        delta: sample?.sums[window][metric] ?? null,
        series: sample?.minutes[metric] ?? [],
      };
    }
  }
}

export const areEmpty = ({ viewers, likes, coins, follows, messages, shares }: StatsRecord): boolean =>
  viewers + likes + coins + follows + messages + shares === 0;

export type NumberFormat = (value: number) => string;

export const numberFormat = (compact: boolean): NumberFormat => (compact ? formatCompact : formatNumber);

/** Empty where nothing has grown. */
export const formatDelta = (delta: number, format: NumberFormat): string =>
  delta > 0 ? `+${format(delta)}` : '';

/** Viewers may also leave. */
export function viewersDelta(delta: number, format: NumberFormat): string {
  if (delta === 0) return '';
  return `${delta > 0 ? '▲' : '▼'}${format(Math.abs(delta))}`;
}

/** The points of a curve as a drawing takes them. Its scale always holds 0. */
export function sparkPoints(series: readonly number[], width: number, height: number): string {
  const top = Math.max(0, ...series);
  const bottom = Math.min(0, ...series);
  return series
    .map((value, index) => {
      const x = series.length > 1 ? (index * width) / (series.length - 1) : 0;
      const y = top === bottom ? height * 0.85 : height - ((value - bottom) / (top - bottom)) * height;
      return `${x.toFixed(1)},${y.toFixed(1)}`;
    })
    .join(' ');
}
