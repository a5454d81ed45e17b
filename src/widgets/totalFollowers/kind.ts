/*
 * Loads the view and the settings panel on demand, each by its own dynamic import.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./TotalFollowersWidget'),
  panel: () => import('./TotalFollowersPanel'),
} satisfies WidgetFeature;
