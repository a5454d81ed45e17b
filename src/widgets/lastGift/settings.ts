/** What the streamer sets up for the last gift: the keys, the defaults and how they are read. */
import { hexColor, stringOr } from '@/core/model/text/format';
import { choice, flag, number, readSettings } from '@/core/model/widgets/settingTable';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import type { LastGiftQueue } from './rules';
import { type LastGiftTheme, lastGiftTheme } from './themes';

/** How gifts that come together wait for each other. */
export const queueSettings = {
  mode: choice('queue', 'newest'),
  /** In seconds. */
  holdSec: number(4, 1.5, 60),
  merge: flag(),
  minCoins: number(1, 0, 1_000_000),
  maxQueue: number(5, 1, 30),
  bigCoins: number(1000, 1, 1_000_000),
  interrupt: flag(),
  stay: flag(),
};

export const cardSettings = {
  showTitle: flag(),
  avatar: flag(),
  /** For which gifts their own animation plays. */
  art: choice('big', 'all', 'image'),
  value: choice('total', 'each', 'none'),
  /** What is shown before the first gift. */
  idle: choice('last', 'waiting', 'hidden'),
  shake: flag(),
  /** In percent. */
  size: number(100, 50, 200),
  artSize: number(100, 50, 180),
  titleSize: number(100, 50, 200),
  nameSize: number(100, 50, 200),
};

export const soundSettings = {
  sound: choice('none', 'chime', 'file'),
  /** The lowest tier that sounds. */
  soundFrom: choice('1', '2', '3', '4', '5'),
  /** In percent. */
  vol: number(70, 0, 100),
};

export function lastGiftQueue(settings: WidgetSettings): LastGiftQueue {
  const { holdSec, maxQueue, ...queue } = readSettings(queueSettings, settings);
  return { ...queue, holdMs: 1000 * holdSec, maxQueue: Math.floor(maxQueue) };
}

/** What widgets held by default before there were looks; nobody chose it. */
const olderDefaultColor = '#ff3d2e';

export function lastGiftAccent({ color, theme: stored }: WidgetSettings, theme: LastGiftTheme): string {
  if (typeof color !== 'string' || !hexColor.test(color)) return theme.accent;
  const isOlderDefault = typeof stored !== 'string' && color.toLowerCase() === olderDefaultColor;
  return isOlderDefault ? theme.accent : color;
}

export type LastGiftLook = ReturnType<typeof lastGiftLook>;

export function lastGiftLook(settings: WidgetSettings) {
  const theme = lastGiftTheme(settings);
  const { size, artSize, titleSize, nameSize, ...card } = readSettings(cardSettings, settings);
  const { sound, soundFrom, vol } = readSettings(soundSettings, settings);
  return {
    ...card,
    theme,
    accent: lastGiftAccent(settings, theme),
    /** Factors. */
    size: size / 100,
    artSize: artSize / 100,
    titleSize: titleSize / 100,
    nameSize: nameSize / 100,
    sound,
    soundUrl: stringOr(settings.soundUrl, ''),
    soundBig: stringOr(settings.soundBig, ''),
    soundFrom: Number(soundFrom),
    volume: vol / 100,
  };
}
