/** What the streamer sets up for the last gift: the keys, the defaults and how they are read. */
import { choiceOr, clampNumber, hexColor, stringOr } from '@/core/model/text/format';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import type { LastGiftQueue } from './rules';
import { type LastGiftTheme, lastGiftTheme } from './themes';

export const lastGiftDefaults = {
  holdSec: 4,
  maxQueue: 5,
  minCoins: 1,
  bigCoins: 1000,
  size: 100,
  artSize: 100,
  titleSize: 100,
  nameSize: 100,
  vol: 70,
} as const;

export function lastGiftQueue(settings: WidgetSettings): LastGiftQueue {
  const { holdSec, minCoins, maxQueue, bigCoins } = lastGiftDefaults;
  return {
    mode: settings.mode === 'newest' ? 'newest' : 'queue',
    holdMs: 1000 * clampNumber(settings.holdSec, holdSec, 1.5, 60),
    merge: settings.merge !== false,
    minCoins: clampNumber(settings.minCoins, minCoins, 0, 1_000_000),
    maxQueue: Math.floor(clampNumber(settings.maxQueue, maxQueue, 1, 30)),
    bigCoins: clampNumber(settings.bigCoins, bigCoins, 1, 1_000_000),
    interrupt: settings.interrupt !== false,
    stay: settings.stay !== false,
  };
}

/** What widgets held by default before there were looks; nobody chose it. */
const olderDefaultColor = '#ff3d2e';

export function lastGiftAccent({ color, theme: stored }: WidgetSettings, theme: LastGiftTheme): string {
  if (typeof color !== 'string' || !hexColor.test(color)) return theme.accent;
  const isOlderDefault = typeof stored !== 'string' && color.toLowerCase() === olderDefaultColor;
  return isOlderDefault ? theme.accent : color;
}

export interface LastGiftLook {
  theme: LastGiftTheme;
  accent: string;
  showTitle: boolean;
  avatar: boolean;
  /** For which gifts their own animation plays. */
  art: 'big' | 'all' | 'image';
  value: 'total' | 'each' | 'none';
  /** What is shown before the first gift. */
  idle: 'last' | 'waiting' | 'hidden';
  shake: boolean;
  /** Factors. */
  size: number;
  artSize: number;
  titleSize: number;
  nameSize: number;
  sound: 'none' | 'chime' | 'file';
  soundUrl: string;
  soundBig: string;
  /** The lowest tier that sounds. */
  soundFrom: number;
  volume: number;
}

export function lastGiftLook(settings: WidgetSettings): LastGiftLook {
  const theme = lastGiftTheme(settings);
  const share = (key: 'size' | 'artSize' | 'titleSize' | 'nameSize' | 'vol', min: number, max: number) =>
    clampNumber(settings[key], lastGiftDefaults[key], min, max) / 100;
  return {
    theme,
    accent: lastGiftAccent(settings, theme),
    showTitle: settings.showTitle !== false,
    avatar: settings.avatar !== false,
    art: choiceOr(settings.art, ['big', 'all', 'image'], 'big'),
    value: choiceOr(settings.value, ['total', 'each', 'none'], 'total'),
    idle: choiceOr(settings.idle, ['last', 'waiting', 'hidden'], 'last'),
    shake: settings.shake !== false,
    size: share('size', 50, 200),
    artSize: share('artSize', 50, 180),
    titleSize: share('titleSize', 50, 200),
    nameSize: share('nameSize', 50, 200),
    sound: choiceOr(settings.sound, ['none', 'chime', 'file'], 'none'),
    soundUrl: stringOr(settings.soundUrl, ''),
    soundBig: stringOr(settings.soundBig, ''),
    soundFrom: clampNumber(settings.soundFrom, 1, 1, 5),
    volume: share('vol', 0, 100),
  };
}
