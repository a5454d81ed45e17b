import { flag, number, readSettings, whole } from '@/core/model/widgets/settingTable';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import type { ReactionGlow } from '@/overlay/reactions';
import { emoteTheme } from './themes';

export const emoteSettings = {
  /** The face of whoever writes without an emoji. */
  avatars: flag(),
  gifts: flag(),
  background: flag(),
  /** In percent. */
  emojiSize: number(100, 40, 250),
  maxOnScreen: whole(80, 10, 200),
  /** Seconds on the way. */
  flight: number(3, 1, 10),
  /** Seconds at its place, before it fades. */
  linger: number(2, 0, 10),
  cols: whole(8, 3, 14),
  rows: whole(5, 2, 10),
};

export type EmoteConfig = ReturnType<typeof emoteConfig>;

export function emoteConfig(settings: WidgetSettings, glow: ReactionGlow) {
  const { emojiSize, ...read } = readSettings(emoteSettings, settings);
  const { wallEpoch } = settings;
  return {
    ...read,
    size: emojiSize / 100,
    theme: emoteTheme(settings),
    /** When the streamer last emptied the wall; 0 for never. */
    wallEpoch: typeof wallEpoch === 'number' ? wallEpoch : 0,
    glow,
  };
}
