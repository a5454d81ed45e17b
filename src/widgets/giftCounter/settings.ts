/** What the streamer sets up for a gift challenge widget: the keys, the defaults and how they are read. */
import {
  type ChallengeViewMode,
  challengeViews,
  goalTextFormats,
} from '@/core/model/challenges/giftChallenges';
import { choiceOr, clampNumber, colorOr, stringOr } from '@/core/model/text/format';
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

export function giftChallengeSettings(settings: WidgetSettings) {
  const isOn = (key: string) => settings[key] !== false;
  const text = (key: string) => stringOr(settings[key], '');
  return {
    mode: choiceOr<ChallengeViewMode>(settings.mode, challengeViews, 'single'),
    challengeId: text('challengeId'),
    /** Widgets of older versions name a gift in place of a challenge. */
    legacyGift: typeof settings.mode === 'string' ? '' : text('gift'),
    theme: giftChallengeTheme(settings.theme),
    tile: choiceOr(settings.tile, giftChallengeTiles, 'auto'),
    format: choiceOr(settings.format, goalTextFormats, 'of'),
    compact: isOn('compact'),
    showTitle: isOn('showTitle'),
    showGift: isOn('showGift'),
    showBar: isOn('showBar'),
    showBadge: isOn('showBadge'),
    celebrate: isOn('celebrate'),
    animated: isOn('animated'),
    pager: isOn('pager'),
    jump: isOn('jump'),
    /** Seconds for each challenge of the rotator. */
    interval: clampNumber(settings.interval, 6, 2, 60),
    transition: choiceOr(settings.transition, giftChallengeTransitions, 'fade'),
    rotStyle: choiceOr(settings.rotStyle, giftChallengeRotatorStyles, 'classic'),
    barStyle: choiceOr(settings.barStyle, giftChallengeBarStyles, 'classic'),
    /** In percent of what the design draws. */
    giftSize: clampNumber(settings.giftSize, 100, 40, 220),
    textSize: clampNumber(settings.textSize, 100, 50, 200),
    barHeight: clampNumber(settings.barHeight, 100, 30, 300),
    font: text('font'),
    colors: Object.fromEntries(colorKeys.map(key => [key, colorOr(settings[key], '')])) as Record<
      ColorKey,
      string
    >,
    barDir: choiceOr(settings.barDir, ['auto', 'ltr', 'rtl'] as const, 'auto'),
    marquee: isOn('marquee'),
    autoFit: isOn('autoFit'),
    gap: clampNumber(settings.gap, 10, 0, 60),
  };
}

/** The letters, which may come to stand on a panel of the streamer's. */
const inks: readonly ColorKey[] = ['countColor', 'targetColor', 'titleColor'];

export function giftChallengeVars(look: ChallengeLook): StyleVars {
  const { theme, colors, font, giftSize, textSize, barHeight } = look;
  const vars: StyleVars = {
    '--gc-font': `'${(font || theme.font).replaceAll(/['"\\]/g, '')}', 'Rubik', system-ui, sans-serif`,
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
