/*
 * Loads the quiz's view and settings panel only when they are asked for.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./overlay/Quiz'),
  panel: () => import('./QuizSettings'),
} satisfies WidgetFeature;
