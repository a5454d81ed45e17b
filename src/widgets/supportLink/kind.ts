/*
 * Loads view and panel on demand, through separate dynamic imports.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./SupportLinkWidget'),
  panel: () => import('./SupportLinkPanel'),
} satisfies WidgetFeature;
