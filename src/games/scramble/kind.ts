/*
 * Loads the scramble's view and its settings panel only when they are asked for, each by its own
 * import.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./overlay/Scramble'),
  panel: () => import('./ScrambleSettings'),
} satisfies WidgetFeature;
