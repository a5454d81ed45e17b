/*
 * Loads the view and the panel separately, each when asked for.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./GiftCannonWidget'),
  panel: () => import('./GiftCannonPanel'),
} satisfies WidgetFeature;
