/** The figures that the `stats` widget can show, and which of them it does. */
import type { WidgetSettings } from '../widgets/widget';

/**
 * The order here is the order in which the shown figures are returned.
 */
export const statsMetricList = [
  'viewers',
  'likes',
  'comments',
  'shares',
  'follows',
  'gifts',
  'coins',
  'coinsPerHour',
  'likesPerMin',
] as const;
export type StatsMetric = (typeof statsMetricList)[number];

/**
 * Applies to a figure whose setting is missing or empty.
 */
export const statsShowDefaults: Record<StatsMetric, boolean> = {
  viewers: true,
  likes: true,
  comments: false,
  shares: false,
  follows: true,
  gifts: false,
  coins: true,
  coinsPerHour: false,
  likesPerMin: false,
};

/** The setting that switches a figure. */
export const statsShowKey = (metric: StatsMetric) => `show.${metric}` as const;

export function statsShownMetrics(settings: WidgetSettings): StatsMetric[] {
  const shown = statsMetricList.filter(metric => {
    // A missing setting becomes an empty string, so both take the default. Otherwise only a real
    // `true` shows the figure; the text "true" hides it.
    const stored = settings[statsShowKey(metric)] ?? '';
    return stored === '' ? statsShowDefaults[metric] : stored === true;
  });
  // With everything switched off, the viewers still show, so the list is never empty.
  return shown.length > 0 ? shown : ['viewers'];
}

export const statsLayout = ({ layout }: WidgetSettings): 'bar' | 'tiles' | 'carousel' =>
  layout === 'tiles' || layout === 'carousel' ? layout : 'bar';

/**
 * Four figures fill two rows of two; nine fill three rows of three.
 */
export const statsTileColumns = (metrics: number): number => (metrics <= 4 ? 2 : 3);
