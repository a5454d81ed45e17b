/** What the streamer sets up for the figures: how the settings are read. */
import { type StatsMetric, statsLayout, statsShownMetrics } from '@/core/model/live/statsMetrics';
import { choice, flag, nonZero, number, readSettings } from '@/core/model/widgets/settingTable';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import type { DeltaWindow } from './metrics';

export const statsTable = {
  showLabels: flag(),
  compact: flag(),
  /** How much each figure has grown, and in which time. */
  showDelta: flag(),
  deltaWindow: choice<DeltaWindow>('m1', 'm5', 'm15'),
  /** The curve of the last half hour. */
  spark: flag(),
  /** Totals of all streams in place of this one's. */
  carry: flag(false),
  /** For each figure, where they are shown one after another. */
  carouselSec: nonZero(number(5, 2, 60)),
};

export interface StatsSettings {
  layout: ReturnType<typeof statsLayout>;
  metrics: readonly StatsMetric[];
  showDelta: boolean;
  window: DeltaWindow;
  spark: boolean;
  compact: boolean;
  labels: boolean;
  carry: boolean;
  turnMs: number;
}

export function statsSettings(settings: WidgetSettings): StatsSettings {
  const { showLabels, deltaWindow, carouselSec, ...read } = readSettings(statsTable, settings);
  return {
    ...read,
    layout: statsLayout(settings),
    metrics: statsShownMetrics(settings),
    labels: showLabels,
    window: deltaWindow,
    turnMs: 1000 * carouselSec,
  };
}
