/*
 * Loads the view and the panel separately, each when its function is called.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./TapGoalWidget'),
  panel: () => import('./TapGoalPanel'),
} satisfies WidgetFeature;
