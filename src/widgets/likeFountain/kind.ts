/*
 * Loads the view and the settings panel separately, each on demand.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./LikeFountainWidget'),
  panel: () => import('./LikeFountainPanel'),
} satisfies WidgetFeature;
