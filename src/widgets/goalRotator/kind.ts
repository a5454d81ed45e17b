/*
 * Loads the view and the panel separately, each when first asked for.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./GoalRotator'),
  panel: () => import('./GoalRotatorSettings'),
} satisfies WidgetFeature;
