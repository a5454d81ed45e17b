/*
 * Loads the giveaway card and its settings panel by dynamic import, each when its function is
 * called.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./GiveawayCard'),
  panel: () => import('./GiveawayPanel'),
} satisfies WidgetFeature;
