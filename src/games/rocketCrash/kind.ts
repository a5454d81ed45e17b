/*
 * Lets the overlay and its settings panel load on demand, each through its own dynamic import.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./overlay/Rocket'),
  panel: () => import('./RocketSettings'),
} satisfies WidgetFeature;
