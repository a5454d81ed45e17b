/*
 * Ties the widget to its view and panel, each imported only when asked for.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./overlay/AuctionView'),
  panel: () => import('./AuctionSettings'),
} satisfies WidgetFeature;
