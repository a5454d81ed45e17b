import type { WidgetFeature } from '@/overlay/widgetContract';

export default { panel: () => import('./FeedPanel') } satisfies WidgetFeature;
