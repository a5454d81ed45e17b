/*
 * Draws the icon of a metric as a single path in a 24 by 24 box, hidden from screen readers and
 * marked as art for the glow.
 */
import type { StatsMetric } from '@/core/model/live/statsMetrics';

/**
 * Typed by `StatsMetric` and not by plain text, so a new metric without a drawing fails to
 * compile. That is why `MetricIcon` needs no fallback, unlike a table with open keys.
 */
const drawings: Record<StatsMetric, string> = {
  viewers: 'M2 12s3.6-7 10-7 10 7 10 7-3.6 7-10 7S2 12 2 12zM12 9a3 3 0 1 1 0 6 3 3 0 0 1 0-6',
  likes: 'M12 20.5S3 15 3 8.8A4.8 4.8 0 0 1 12 6.6a4.8 4.8 0 0 1 9 2.2c0 6.2-9 11.7-9 11.7z',
  comments: 'M21 11.5a8.5 8 0 0 1-12.4 7.1L3 20.5l1.9-5A8 8 0 1 1 21 11.5z',
  shares: 'M13 5l8 7-8 7v-4.2C7.5 14.6 4.6 16.3 3 19c.3-5.4 3.6-9.4 10-9.9z',
  follows: 'M9.5 4a4 4 0 1 1 0 8 4 4 0 0 1 0-8M2.5 20.5c0-4 3-6.5 7-6.5s7 2.5 7 6.5M19 7v6M16 10h6',
  gifts:
    'M4 11h16v9.5H4zM3 7h18v4H3zM12 7v13.5M12 7C9 7 6.5 6.3 6.5 4.5 6.5 2 11 2.5 12 7zM12 7c3 0 5.5-.7 5.5-2.5C17.5 2 13 2.5 12 7z',
  coins:
    'M12 3a9 9 0 1 1 0 18 9 9 0 0 1 0-18M12 7.5l1.4 2.9 3.1.4-2.3 2.2.6 3.1-2.8-1.5-2.8 1.5.6-3.1-2.3-2.2 3.1-.4z',
  coinsPerHour: 'M12 3a9 9 0 1 1 0 18 9 9 0 0 1 0-18M12 7v5l3.5 2.5',
  likesPerMin: 'M13 2.5 4.5 13.5H11l-1 8 8.5-11H12z',
};

export const MetricIcon = ({ metric }: { metric: StatsMetric }) => (
  <svg className="st-icon" viewBox="0 0 24 24" aria-hidden="true" data-glow-part="art">
    <path d={drawings[metric]} />
  </svg>
);
