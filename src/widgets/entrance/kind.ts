/*
 * Names the entrance widget's view and settings panel as dynamic imports, each loaded when called
 * for.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./EntranceWidget'),
  panel: () => import('./EntrancePanel'),
} satisfies WidgetFeature;
