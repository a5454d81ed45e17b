/*
 * Hands over view and panel as dynamic imports, loaded when called.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./GoalWidget'),
  panel: () => import('./GoalPanel'),
} satisfies WidgetFeature;
