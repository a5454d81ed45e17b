/*
 * Loads the widget's view and its settings panel separately, each only when asked for.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./GiftHint'),
  panel: () => import('./GiftHintPanel'),
} satisfies WidgetFeature;
