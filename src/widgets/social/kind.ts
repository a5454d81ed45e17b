import type { WidgetFeature } from '@/overlay/widgetContract';

export default { panel: () => import('./SocialPanel') } satisfies WidgetFeature;
