/*
 * Loads the overlay and the settings separately, when each is asked for.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./overlay/Royale'),
  panel: () => import('./RoyaleSettings'),
} satisfies WidgetFeature;
