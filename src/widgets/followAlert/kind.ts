/*
 * Loads the alert and its settings panel, each only when asked for.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./FollowAlertWidget'),
  panel: () => import('./FollowAlertPanel'),
} satisfies WidgetFeature;
