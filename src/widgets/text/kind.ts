import type { WidgetFeature } from '@/overlay/widgetContract';

export default { view: () => import('./TextWidget') } satisfies WidgetFeature;
