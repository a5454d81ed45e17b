/*
 * Loads the card and its settings panel by dynamic import, each when its function is called.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./GiftersCard'),
  panel: () => import('./GiftersPanel'),
} satisfies WidgetFeature;
