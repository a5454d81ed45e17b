/*
 * Names the overlay view and the settings panel, each loaded on demand.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./overlay/GuessNumber'),
  panel: () => import('./GuessNumberSettings'),
} satisfies WidgetFeature;
