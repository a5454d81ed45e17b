/*
 * Loads view and panel through separate dynamic imports, when asked for.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./ProfileCardWidget'),
  panel: () => import('./ProfileCardPanel'),
} satisfies WidgetFeature;
