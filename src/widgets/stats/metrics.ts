/*
 * Keeps the wording and colour of each metric, and the wording of each time window. Both tables
 * are reached by calling them, as `statsMetrics()` and `deltaWindows()`. Being typed as full
 * records, they fail to compile if a metric or a window has no entry.
 */
import type { StatsMetric } from '@/core/model/live/statsMetrics';
import type { TrackerWindow } from '@/core/model/live/streamTracker';
import { translate, translatedOnce } from '@/core/model/text/translate';

interface MetricInfo {
  /**
   * The full name, which also titles the metric's switch in the panel.
   */
  label: string;
  /** For a bar, which has little room. */
  short: string;
  /**
   * A hex colour that belongs to the metric and not to the theme.
   */
  color: string;
}

/** How each figure is called, and its colour. */
export const statsMetrics = translatedOnce(
  (): Record<StatsMetric, MetricInfo> => ({
    viewers: { label: translate('צופים עכשיו'), short: translate('צופים'), color: '#22e4ff' },
    likes: { label: translate('לייקים'), short: translate('לייקים'), color: '#ff3d7f' },
    comments: { label: translate('תגובות'), short: translate('תגובות'), color: '#ffd23f' },
    shares: { label: translate('שיתופים'), short: translate('שיתופים'), color: '#3dff9a' },
    follows: { label: translate('עוקבים חדשים'), short: translate('עוקבים'), color: '#a77bff' },
    gifts: { label: translate('מתנות'), short: translate('מתנות'), color: '#ff8a3d' },
    coins: { label: translate('מטבעות'), short: translate('מטבעות'), color: '#ffc531' },
    coinsPerHour: { label: translate('מטבעות לשעה'), short: translate('לשעה'), color: '#ff6bd6' },
    likesPerMin: { label: translate('לייקים לדקה'), short: translate('לדקה'), color: '#7cf0ff' },
  }),
);

/**
 * The hour is left out, so growth is told for 15 minutes at most; `m60` serves the hourly coin
 * rate. The panel offers the windows in the order in which they are written below.
 */
export type DeltaWindow = Exclude<TrackerWindow, 'm60'>;

/** The times that a growth is told for, with what is written after it. */
export const deltaWindows = translatedOnce(
  (): Record<DeltaWindow, string> => ({
    m1: translate('בדקה'),
    m5: translate('ב־5 דק׳'),
    m15: translate('ב־15 דק׳'),
  }),
);
