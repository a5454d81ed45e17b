import type { WidgetFeature } from '@/overlay/widgetContract';

export default { panel: () => import('./GiftersPanel') } satisfies WidgetFeature;
