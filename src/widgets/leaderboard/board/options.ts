import { choiceOr, clampNumber, colorOr, numberOr } from '@/core/model/text/format';
import { currentLanguage } from '@/core/model/text/translate';
import { choice, nonZero, number, readSettings } from '@/core/model/widgets/settingTable';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { type LeaderboardDesign, type LeaderboardFx, leaderboardFxOn } from '../themes';
import { usualFaceSize } from './useBoardSizes';

/** What each row of a board shows and does, as the streamer set it up. */
export interface BoardOptions {
  accent: string;
  /** Empty while the design's accent is in use, which leaves the title to the letters of the design. */
  titleColor: string;
  /** Both empty while the design's own hold. */
  nameColor: string;
  scoreColor: string;
  /** In frame units. */
  fontSize: number;
  avatarSize: number;
  spacing: number;
  bigGain: number;
  dir: 'rtl' | 'ltr';
  titleAlign: 'start' | 'center';
  showTrophy: boolean;
  shows: Record<ShownPart, boolean>;
  fx: Record<LeaderboardFx, boolean>;
}

/** Whatever is there until the streamer takes it away. */
const shownParts = [
  'showTitle',
  'showCrown',
  'highlightTop3',
  'showRank',
  'showAvatar',
  'showUsername',
  'showValue',
  'showMetricIcon',
  'pulseMetricIcon',
  'formatNumbers',
  'animateEntries',
  'animateChanges',
] as const;
type ShownPart = (typeof shownParts)[number];

/** As the language runs, unless the streamer has chosen a direction. */
export const boardDirection = ({ direction }: WidgetSettings): 'rtl' | 'ltr' =>
  choiceOr(direction, ['rtl', 'ltr'] as const, currentLanguage().dir);

const gap = number(4, 0, 20);

/** In frame units, but for the title's place. */
export const boardSizes = {
  fontSize: nonZero(number(11, 6, 30)),
  // What isn't a number stands for no gap, as it always has.
  spacing: {
    ...gap,
    read: (stored: unknown) => gap.read((stored ?? '') === '' ? stored : numberOr(stored, 0)),
  },
  titleAlign: choice('center', 'start'),
};

/** Until they are chosen, faces grow with the text. */
export const faceSizes = ({ fontSize }: WidgetSettings) => ({
  fallback: usualFaceSize(boardSizes.fontSize.read(fontSize)),
  min: 10,
  max: 60,
});

export function boardOptions(design: LeaderboardDesign, settings: WidgetSettings): BoardOptions {
  const face = faceSizes(settings);
  const isOn = (effect: LeaderboardFx) => leaderboardFxOn(design, settings, effect);
  return {
    accent: colorOr(settings.accentColor, design.color),
    titleColor: colorOr(settings.accentColor, ''),
    nameColor: colorOr(settings.nameColor, ''),
    scoreColor: colorOr(settings.scoreColor, ''),
    ...readSettings(boardSizes, settings),
    avatarSize: clampNumber(settings.avatarSize, face.fallback, face.min, face.max),
    bigGain: Math.max(1, numberOr(settings.bigGain, 200)),
    dir: boardDirection(settings),
    showTrophy: settings.showTrophy === true,
    shows: Object.fromEntries(shownParts.map(part => [part, settings[part] !== false])) as Record<
      ShownPart,
      boolean
    >,
    fx: {
      gain: isOn('gain'),
      shake: isOn('shake'),
      leader: isOn('leader'),
      trend: isOn('trend'),
      bar: isOn('bar'),
    },
  };
}
