import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./overlay/WordChain'),
  panel: () => import('./WordChainPanel'),
} satisfies WidgetFeature;
