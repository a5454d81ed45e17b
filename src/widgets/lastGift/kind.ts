/*
 * Loads the view and the settings panel by separate dynamic imports, each when its function is
 * called.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./LastGift'),
  panel: () => import('./LastGiftPanel'),
} satisfies WidgetFeature;
