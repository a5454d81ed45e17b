import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./GiftHintWidget'),
  panel: () => import('./GiftHintPanel'),
} satisfies WidgetFeature;
