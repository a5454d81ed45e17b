/*
 * Loads the view and the panel separately, each when called for.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./TopGiftWidget'),
  panel: () => import('./TopGiftPanel'),
} satisfies WidgetFeature;
