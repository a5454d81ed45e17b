/*
 * Loads the badge and its settings panel apart, each on demand.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./SupportBadgeWidget'),
  panel: () => import('./SupportBadgePanel'),
} satisfies WidgetFeature;
