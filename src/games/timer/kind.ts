/*
 * Loads the timer's view and panel only when asked for.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./overlay/SubathonTimer'),
  panel: () => import('./TimerPanel'),
} satisfies WidgetFeature;
