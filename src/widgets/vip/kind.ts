import type { WidgetFeature } from '@/overlay/widgetContract';

export default { panel: () => import('./VipPanel') } satisfies WidgetFeature;
