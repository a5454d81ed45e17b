import type { WidgetFeature } from '@/overlay/widgetContract';

export default { view: () => import('./ViewerCount') } satisfies WidgetFeature;
