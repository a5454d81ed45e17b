/*
 * Connects the music player's view and settings panel to the widget contract through dynamic
 * imports.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./MusicPlayerWidget'),
  panel: () => import('./MusicPlayerPanel'),
} satisfies WidgetFeature;
