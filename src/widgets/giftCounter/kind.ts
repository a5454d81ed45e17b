/*
 * Loads the widget and its settings panel separately, each when first asked for.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./GiftChallengeWidget'),
  panel: () => import('./GiftChallengesPanel'),
} satisfies WidgetFeature;
