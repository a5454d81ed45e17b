/*
 * Loads view and panel by separate dynamic imports, each only when its function is called.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./LikeAlertWidget'),
  panel: () => import('./LikeAlertPanel'),
} satisfies WidgetFeature;
