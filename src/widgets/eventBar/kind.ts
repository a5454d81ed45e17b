/*
 * Loads the bar's view and its settings panel on demand, through dynamic imports.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./EventBarWidget'),
  panel: () => import('./EventBarPanel'),
} satisfies WidgetFeature;
