/*
 * Hands out view and settings panel as dynamic imports, each started only when its function is
 * called.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./BattleBar'),
  panel: () => import('./BattleSettings'),
} satisfies WidgetFeature;
