import type { WidgetFeature } from '@/overlay/widgetContract';

/** The widget of this game. The folder's name says of which kind it is. */
export default {
  view: () => import('./overlay/WheelView'),
  panel: () => import('./WheelSettings'),
} satisfies WidgetFeature;
