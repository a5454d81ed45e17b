/*
 * Hands the overlay its view and settings panel as separate dynamic imports.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./overlay/Hangman'),
  panel: () => import('./HangmanSettings'),
} satisfies WidgetFeature;
