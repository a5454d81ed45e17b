import type { WidgetFeature } from '@/overlay/widgetContract';

export default { panel: () => import('./ActionScreenPanel') } satisfies WidgetFeature;
