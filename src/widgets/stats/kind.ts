/*
 * Loads the view and the settings panel apart, each when called for.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./Stats'),
  panel: () => import('./StatsPanel'),
} satisfies WidgetFeature;
