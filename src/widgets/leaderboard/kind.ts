/*
 * Hands out view and panel as imports that load when called.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./LeaderboardWidget'),
  panel: () => import('./LeaderboardPanel'),
} satisfies WidgetFeature;
