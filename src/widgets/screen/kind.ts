/*
 * Hands over the view and the settings panel as dynamic imports, each loaded on demand.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./ActionScreen'),
  panel: () => import('./ActionScreenPanel'),
} satisfies WidgetFeature;
