/*
 * Loads the feed's list and its settings form separately, on request.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./EventFeedList'),
  panel: () => import('./FeedPanel'),
} satisfies WidgetFeature;
