/*
 * Loads the widget's view and its settings panel through separate dynamic imports, each when its
 * function is called.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./Announcements'),
  panel: () => import('./AnnouncementsSettings'),
} satisfies WidgetFeature;
