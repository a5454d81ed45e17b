import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./AnnouncementsWidget'),
  panel: () => import('./AnnouncementsPanel'),
} satisfies WidgetFeature;
