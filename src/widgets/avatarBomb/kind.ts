/*
 * Imports view and panel only when they are asked for.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./AvatarBombWidget'),
  panel: () => import('./AvatarBombPanel'),
} satisfies WidgetFeature;
