/*
 * Names the game's overlay view and panel, each loaded on demand.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./overlay/ThroneKingView'),
  panel: () => import('./ThroneKingPanel'),
} satisfies WidgetFeature;
