/*
 * Ties the chat to its view and its panel, each imported when its function is called.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./ChatWidget'),
  panel: () => import('./ChatPanel'),
} satisfies WidgetFeature;
