/** What the streamer sets up for the figures: how the settings are read. */
import { type StatsMetric, statsLayout, statsShownMetrics } from '@/core/model/live/statsMetrics';
import { choiceOr, clampNumber } from '@/core/model/text/format';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import type { DeltaWindow } from './metrics';

export const deltaWindowOf = ({ deltaWindow }: WidgetSettings): DeltaWindow =>
  choiceOr(deltaWindow, ['m1', 'm5', 'm15'] as const, 'm1');

export const usualTurnSeconds = 5;

export interface StatsSettings {
  layout: ReturnType<typeof statsLayout>;
  metrics: readonly StatsMetric[];
  showDelta: boolean;
  window: DeltaWindow;
  spark: boolean;
  compact: boolean;
  labels: boolean;
  /** Totals of all streams in place of this one's. */
  carry: boolean;
  /** For each figure, where they are shown one after another. */
  turnMs: number;
}

export function statsSettings(settings: WidgetSettings): StatsSettings {
  const { showDelta, spark, compact, showLabels, carry, carouselSec } = settings;
  return {
    layout: statsLayout(settings),
    metrics: statsShownMetrics(settings),
    showDelta: showDelta !== false,
    window: deltaWindowOf(settings),
    spark: spark !== false,
    compact: compact !== false,
    labels: showLabels !== false,
    carry: carry === true,
    turnMs: 1000 * clampNumber(Number(carouselSec) || usualTurnSeconds, usualTurnSeconds, 2, 60),
  };
}
