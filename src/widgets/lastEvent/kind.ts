/*
 * Loads the view and the settings panel separately, each on demand.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./LastEventWidget'),
  panel: () => import('./LastEventPanel'),
} satisfies WidgetFeature;
