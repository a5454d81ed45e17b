/*
 * Imports view and panel on demand, when their functions are called.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./CoinJarWidget'),
  panel: () => import('./CoinJarPanel'),
} satisfies WidgetFeature;
