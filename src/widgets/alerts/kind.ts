import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./AlertsWidget'),
  panel: () => import('./AlertsSettingsPanel'),
} satisfies WidgetFeature;
