/*
 * Fetches the chest's view and settings panel only when asked for.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./TreasureBoxWidget'),
  panel: () => import('./TreasureBoxPanel'),
} satisfies WidgetFeature;
