/*
 * Loads the slider's view and its settings panel on demand, each by its own import.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./ActionsSliderWidget'),
  panel: () => import('./ActionsSliderPanel'),
} satisfies WidgetFeature;
