/*
 * Loads the view and the panel separately, each on demand.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./FireworksWidget'),
  panel: () => import('./FireworksPanel'),
} satisfies WidgetFeature;
