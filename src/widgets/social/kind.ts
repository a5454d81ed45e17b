/*
 * Names the view and the panel, each imported only when called for.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./SocialWidget'),
  panel: () => import('./SocialPanel'),
} satisfies WidgetFeature;
