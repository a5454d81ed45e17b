/*
 * Names the overlay view and the settings panel of bingo, each imported when its function is
 * called.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./overlay/Bingo'),
  panel: () => import('./BingoSettings'),
} satisfies WidgetFeature;
