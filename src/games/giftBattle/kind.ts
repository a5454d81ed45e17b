/*
 * Loads the board and its settings panel through dynamic imports, when they are asked for.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./overlay/GiftBattleBoard'),
  panel: () => import('@/overlay/boards/ChallengeBoardPanel'),
} satisfies WidgetFeature;
