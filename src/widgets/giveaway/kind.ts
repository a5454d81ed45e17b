import type { WidgetFeature } from '@/overlay/widgetContract';

export default { panel: () => import('./GiveawayPanel') } satisfies WidgetFeature;
