import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./overlay/Hangman'),
  panel: () => import('./HangmanPanel'),
} satisfies WidgetFeature;
