/*
 * Names the board and the settings panel, each imported on first use.
 */
import type { WidgetFeature } from '@/overlay/widgetContract';

export default {
  view: () => import('./overlay/WordChain'),
  panel: () => import('./WordChainSettings'),
} satisfies WidgetFeature;
