/*
 * Loads the gift feed's view and settings panel on demand.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./GiftFeedWidget'),
  panel: () => import('./GiftFeedPanel'),
} satisfies WidgetFeature;
