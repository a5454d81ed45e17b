/*
 * Gives the widget host the battle's view and settings panel, loaded when asked for.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./overlay/BossBattleView'),
  panel: () => import('./BossBattleSettings'),
} satisfies WidgetFeature;
