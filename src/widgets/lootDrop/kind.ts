/*
 * View and panel are each imported only when their function is called.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./LootDropWidget'),
  panel: () => import('./LootDropPanel'),
} satisfies WidgetFeature;
