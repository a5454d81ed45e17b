import type { WidgetFeature } from '@/overlay/widgetContract';

export default { view: () => import('./GoalWidget') } satisfies WidgetFeature;
