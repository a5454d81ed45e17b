/*
 * Imports the board and its panel when each is asked for.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./overlay/CoinChallengeBoard'),
  panel: () => import('@/overlay/boards/ChallengeBoardPanel'),
} satisfies WidgetFeature;
