/*
 * Loads the view and the settings panel on demand through dynamic imports.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./overlay/Poll'),
  panel: () => import('./PollSettings'),
} satisfies WidgetFeature;
