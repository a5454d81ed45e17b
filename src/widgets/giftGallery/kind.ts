/*
 * Loads the widget and its panel separately, each when asked for.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./GiftGalleryWidget'),
  panel: () => import('./panel/GiftGalleryPanel'),
} satisfies WidgetFeature;
