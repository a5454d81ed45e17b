/*
 * Loads the widget's view and its settings panel by separate dynamic imports.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./overlay/OddOneOut'),
  panel: () => import('./OddOneOutSettings'),
} satisfies WidgetFeature;
