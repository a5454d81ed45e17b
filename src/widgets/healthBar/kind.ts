/*
 * Connects the bar's view and its settings panel, each loaded by its own dynamic import.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./HealthBarWidget'),
  panel: () => import('./HealthBarPanel'),
} satisfies WidgetFeature;
