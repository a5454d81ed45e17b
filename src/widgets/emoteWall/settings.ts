import { clampNumber } from '@/core/model/text/format';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import type { ReactionGlow } from '@/overlay/reactions';
import { type EmoteLook, emoteTheme } from './themes';

export interface EmoteConfig {
  theme: EmoteLook;
  /** A factor. */
  size: number;
  maxOnScreen: number;
  /** Seconds on the way. */
  flight: number;
  /** Seconds at its place, before it fades. */
  linger: number;
  cols: number;
  rows: number;
  /** When the streamer last emptied the wall; 0 for never. */
  wallEpoch: number;
  glow: ReactionGlow;
}

export function emoteConfig(settings: WidgetSettings, glow: ReactionGlow): EmoteConfig {
  const { emojiSize, maxOnScreen, flight, linger, cols, rows, wallEpoch } = settings;
  return {
    theme: emoteTheme(settings),
    size: clampNumber(emojiSize, 100, 40, 250) / 100,
    maxOnScreen: Math.round(clampNumber(maxOnScreen, 80, 10, 200)),
    flight: clampNumber(flight, 3, 1, 10),
    linger: clampNumber(linger, 2, 0, 10),
    cols: Math.round(clampNumber(cols, 8, 3, 14)),
    rows: Math.round(clampNumber(rows, 5, 2, 10)),
    wallEpoch: typeof wallEpoch === 'number' ? wallEpoch : 0,
    glow,
  };
}
