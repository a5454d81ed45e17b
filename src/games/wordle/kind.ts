/*
 * Loads the overlay view and the settings panel on demand.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./overlay/Wordle'),
  panel: () => import('./WordleSettings'),
} satisfies WidgetFeature;
