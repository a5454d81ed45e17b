import type { WidgetFeature } from '@/overlay/widgetContract';

export default { panel: () => import('./LastEventPanel') } satisfies WidgetFeature;
