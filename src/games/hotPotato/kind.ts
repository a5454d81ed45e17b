/*
 * Loads the overlay view and the settings panel through separate dynamic imports.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./overlay/Potato'),
  panel: () => import('./PotatoSettings'),
} satisfies WidgetFeature;
