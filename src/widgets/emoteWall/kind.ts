/*
 * Names the emote wall's view and settings panel as dynamic imports, so each loads when its
 * function is called.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./EmoteWallWidget'),
  panel: () => import('./EmoteWallPanel'),
} satisfies WidgetFeature;
