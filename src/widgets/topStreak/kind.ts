/*
 * Loads the view and the settings panel on demand, each through its own dynamic import.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./TopStreak'),
  panel: () => import('./TopStreakSettings'),
} satisfies WidgetFeature;
