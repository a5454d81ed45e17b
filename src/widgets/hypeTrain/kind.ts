/*
 * Loads the widget and its panel on demand, each through its own dynamic import.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./HypeTrainWidget'),
  panel: () => import('./HypeTrainPanel'),
} satisfies WidgetFeature;
