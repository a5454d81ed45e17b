import type { WidgetFeature } from '@/overlay/widgetContract';

export default { panel: () => import('./FireworksPanel') } satisfies WidgetFeature;
