/*
 * Imports view and panel dynamically, so each loads only when called for.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./ViewerCount'),
  panel: () => import('./ViewersPanel'),
} satisfies WidgetFeature;
