/*
 * Loads the queue's overlay and its settings panel on demand, through dynamic imports.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./overlay/Queue'),
  panel: () => import('./QueueSettings'),
} satisfies WidgetFeature;
