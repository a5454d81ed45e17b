/** What the streamer sets up for a gift challenge widget: the keys, the defaults and how they are read. */
import {
  type ChallengeViewMode,
  challengeViews,
  goalTextFormats,
} from '@/core/model/challenges/giftChallenges';
import { colorOr, stringOr } from '@/core/model/text/format';
import { choice, flag, number, readSettings } from '@/core/model/widgets/settingTable';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import type { StyleVars } from '@/overlay/looks';
import {
  type ColorKey,
  colorKeys,
  giftChallengeBarStyles,
  giftChallengeColorKeys,
  giftChallengeRotatorStyles,
  giftChallengeTheme,
  giftChallengeTiles,
  giftChallengeTransitions,
  readableOn,
} from './themes';

export type ChallengeLook = ReturnType<typeof giftChallengeSettings>;

export const challengeSettings = {
  mode: choice<ChallengeViewMode>(...challengeViews),
  tile: choice(...giftChallengeTiles),
  format: choice(...goalTextFormats),
  compact: flag(),
  showTitle: flag(),
  showGift: flag(),
  showBar: flag(),
  showBadge: flag(),
  celebrate: flag(),
  animated: flag(),
  pager: flag(),
  jump: flag(),
  /** Seconds for each challenge of the rotator. */
  interval: number(6, 2, 60),
  transition: choice(...giftChallengeTransitions),
  rotStyle: choice(...giftChallengeRotatorStyles),
  barStyle: choice(...giftChallengeBarStyles),
  /** In percent of what the design draws. */
  giftSize: number(100, 40, 220),
  textSize: number(100, 50, 200),
  barHeight: number(100, 30, 300),
  barDir: choice('auto', 'ltr', 'rtl'),
  marquee: flag(),
  autoFit: flag(),
  gap: number(10, 0, 60),
};

export function giftChallengeSettings(settings: WidgetSettings) {
  const text = (key: string) => stringOr(settings[key], '');
  return {
    ...readSettings(challengeSettings, settings),
    challengeId: text('challengeId'),
    /** Widgets of older versions name a gift in place of a challenge. */
    legacyGift: typeof settings.mode === 'string' ? '' : text('gift'),
    theme: giftChallengeTheme(settings.theme),
    font: text('font'),
    colors: Object.fromEntries(colorKeys.map(key => [key, colorOr(settings[key], '')])) as Record<
      ColorKey,
      string
    >,
  };
}

/** The letters, which may come to stand on a panel of the streamer's. */
const inks: readonly ColorKey[] = ['countColor', 'targetColor', 'titleColor'];

export function giftChallengeVars(look: ChallengeLook): StyleVars {
  const { theme, colors, font, giftSize, textSize, barHeight } = look;
  const vars: StyleVars = {
    '--gc-font': `'${(font || theme.font).replaceAll(/['"\\]/g, '')}', 'Rubik', system-ui, sans-serif, emoji`,
    '--gc-k-gift': String(giftSize / 100),
    '--gc-k-text': String(textSize / 100),
    '--gc-k-bar': String(barHeight / 100),
  };
  // White letters are read on them.
  vars['--gc-deep'] = readableOn('light', colors.accent || theme.accent);
  vars['--gc-deep2'] = readableOn('light', colors.barEnd || theme.bar2);
  for (const key of colorKeys) {
    const name = giftChallengeColorKeys[key];
    const own = theme[name];
    vars[`--gc-${name}`] = colors[key] || own;
    if (!inks.includes(key)) continue;
    vars[`--gc-${name}-on-light`] = colors[key] || readableOn('light', own);
    vars[`--gc-${name}-on-dark`] = colors[key] || readableOn('dark', own);
  }
  return vars;
}
