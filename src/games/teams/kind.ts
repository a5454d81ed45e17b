/*
 * The board and its settings panel each load only when asked for.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./overlay/TeamScoresBoard'),
  panel: () => import('@/overlay/boards/ChallengeBoardPanel'),
} satisfies WidgetFeature;
