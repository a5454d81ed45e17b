import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./TopStreakWidget'),
  panel: () => import('./TopStreakPanel'),
} satisfies WidgetFeature;
