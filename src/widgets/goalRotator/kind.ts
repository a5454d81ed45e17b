import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./GoalRotatorWidget'),
  panel: () => import('./GoalRotatorPanel'),
} satisfies WidgetFeature;
