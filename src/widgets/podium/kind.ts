/*
 * Loads the podium's view and settings panel through dynamic imports.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./PodiumWidget'),
  panel: () => import('./PodiumPanel'),
} satisfies WidgetFeature;
