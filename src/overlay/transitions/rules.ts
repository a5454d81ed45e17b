/*
 * Holds the names, durations and labels of the transitions, and works out which ones a widget uses
 * and how long they take. The two duration tables are the source: the types, the ordered lists and
 * the merged lookup are derived from them. `lookTransition` turns loose settings into a valid
 * choice, and `transitionMs` turns a name and speed into milliseconds, both holding the speed to
 * the same range.
 */
import { translate, translatedOnce } from '@/core/model/text/translate';
import type { WidgetSettings } from '@/core/model/widgets/widget';

/** In the order in which editors list them, with their duration at speed 1. */
const enterMs = {
  slideUp: 450,
  fadeScale: 380,
  glitchIn: 520,
  dropBounce: 700,
  flickerIn: 600,
  pixelIn: 500,
  wipeIn: 480,
  spinIn: 600,
  tiltDrop: 620,
  heartBounce: 720,
  swingIn: 760,
  spellIn: 700,
} as const;

/**
 * Names must differ from those of the entrances, since both tables are merged into one lookup by
 * name.
 */
const exitMs = {
  slideDown: 380,
  fadeScaleOut: 320,
  glitchOut: 420,
  floatUp: 480,
  flickerOut: 460,
  pixelOut: 420,
  wipeOut: 400,
  spinOut: 480,
  tiltOut: 460,
  swingOut: 520,
  spellOut: 560,
} as const;

export type EnterTransition = keyof typeof enterMs;
export type ExitTransition = keyof typeof exitMs;
export type TransitionName = EnterTransition | ExitTransition;

/**
 * `Object.keys` keeps the order in which these names are written, so moving an entry in the table
 * moves it in the lists too.
 */
export const enterTransitions = Object.keys(enterMs) as EnterTransition[];
export const exitTransitions = Object.keys(exitMs) as ExitTransition[];
const durations: Record<TransitionName, number> = { ...enterMs, ...exitMs };

/**
 * The `Record` type demands a label for each name, so a new entry in either table doesn't compile
 * until it has one here.
 */
export const transitionLabels = translatedOnce(
  (): Record<TransitionName, string> => ({
    slideUp: translate('החלקה מלמטה'),
    fadeScale: translate('הופעה רכה'),
    glitchIn: translate('גליץ׳'),
    dropBounce: translate('נפילה וקפיצה'),
    flickerIn: translate('הבהוב'),
    pixelIn: translate('פיקסלים'),
    wipeIn: translate('מחיקה'),
    spinIn: translate('סיבוב'),
    tiltDrop: translate('הטיה מלמעלה'),
    heartBounce: translate('קפיצת לב'),
    swingIn: translate('נדנדה'),
    spellIn: translate('כישוף'),
    slideDown: translate('החלקה למטה'),
    fadeScaleOut: translate('היעלמות רכה'),
    glitchOut: translate('גליץ׳'),
    floatUp: translate('ריחוף למעלה'),
    flickerOut: translate('הבהוב'),
    pixelOut: translate('פיקסלים'),
    wipeOut: translate('מחיקה'),
    spinOut: translate('סיבוב'),
    tiltOut: translate('הטיה'),
    swingOut: translate('נדנדה'),
    spellOut: translate('כישוף'),
  }),
);

export interface TransitionChoice {
  in: EnterTransition;
  out: ExitTransition;
  /** 0.5 to 2; 2 is twice as fast. */
  speed: number;
}

/** The streamer's choice in a widget's settings, else the widget's own entrance and exit. */
export function lookTransition(
  settings: WidgetSettings,
  defaults: { in?: EnterTransition; out?: ExitTransition } = {},
): TransitionChoice {
  // Settings are untyped, so each value is checked by itself: a bad entrance falls back without
  // touching a good exit.
  const [enter, exit] = [settings['lk.in'], settings['lk.out']];
  return {
    in: isEnter(enter) ? enter : (defaults.in ?? 'fadeScale'),
    out: isExit(exit) ? exit : (defaults.out ?? 'fadeScaleOut'),
    speed: heldSpeed(settings['lk.speed']),
  };
}

/**
 * The cast only satisfies the signature of `includes`; the check itself works for a value of any
 * type.
 */
const isEnter = (name: unknown): name is EnterTransition =>
  enterTransitions.includes(name as EnterTransition);
const isExit = (name: unknown): name is ExitTransition => exitTransitions.includes(name as ExitTransition);

/**
 * Numeric strings count as numbers. What is not a finite number above zero becomes 1, and the rest
 * is held between 0.5 and 2: '1.5' gives 1.5, 5 gives 2, 0.1 gives 0.5, but 0 and -1 give 1.
 */
function heldSpeed(value: unknown): number {
  const speed = typeof value === 'string' ? Number(value) : value;
  if (typeof speed !== 'number' || !Number.isFinite(speed) || speed <= 0) return 1;
  return Math.min(2, Math.max(0.5, speed));
}

/**
 * Whole milliseconds, with a missing speed taken as 1: `glitchIn` at 1.5 is 520 / 1.5, rounded to
 * 347. The hook uses this both for its timer and for the style variable, which keeps the two in
 * step.
 */
export function transitionMs(name: TransitionName, speed?: number): number {
  return Math.round(durations[name] / heldSpeed(speed));
}
