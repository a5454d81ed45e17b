/*
 * Loads the widget and its panel on demand, through their default exports.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./LevelUpWidget'),
  panel: () => import('./LevelUpPanel'),
} satisfies WidgetFeature;
