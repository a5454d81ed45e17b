import type { WidgetFeature } from '@/overlay/widgetContract';

export default { panel: () => import('./LeaderboardPanel') } satisfies WidgetFeature;
