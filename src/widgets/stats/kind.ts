import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./StatsWidget'),
  panel: () => import('./StatsPanel'),
} satisfies WidgetFeature;
