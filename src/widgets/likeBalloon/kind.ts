/*
 * Loads the view and the panel lazily, each by its own import.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./LikeBalloonWidget'),
  panel: () => import('./LikeBalloonPanel'),
} satisfies WidgetFeature;
