/** What a goal does around its target: levels that grow, the countdown, and what both mean for the drawing. */

import { type GoalMetric, type GoalsState, goalMetricOf, goalValue } from '@/core/model/goals/goalValue';
import { holdPeak, type Peak } from '@/core/model/goals/meters';
import type { StatsRecord } from '@/core/model/live/stats';
import { clampToUnit, numberOr } from '@/core/model/text/format';
import type { WidgetRecord, WidgetSettings } from '@/core/model/widgets/widget';
import { goalSettings } from './settings';

const atLeastOne = (value: unknown, fallback: number): number => Math.max(1, numberOr(value, 0) || fallback);

/** The target that the streamer set, from which a growing goal starts. */
export const goalTarget = ({ target }: WidgetSettings): number => atLeastOne(target, 1);

export const goalStep = (settings: WidgetSettings): number =>
  atLeastOne(settings.growStep, goalTarget(settings));

/** Stays full, grows by a step, or doubles. */
export const goalGrowModes = ['off', 'step', 'double'] as const;
export type GoalGrowMode = (typeof goalGrowModes)[number];

export const goalGrowMode = ({ grow }: WidgetSettings): GoalGrowMode =>
  goalGrowModes.find(mode => mode === grow) ?? 'step';

const countsDown = ({ countdown }: WidgetSettings): boolean => goalSettings.countdown.read(countdown);

/** What a goal counts down to stays where it is. */
const effectiveGrowMode = (settings: WidgetSettings): GoalGrowMode =>
  countsDown(settings) ? 'off' : goalGrowMode(settings);

export interface GoalLevel {
  target: number;
  /** The target before, where the present fill begins. */
  from: number;
  /** How many targets have been passed. */
  level: number;
}

const mostSteps = 40_000;
const mostDoublings = 40;

export function goalLevel(settings: WidgetSettings, value: number): GoalLevel {
  const first = goalTarget(settings);
  const mode = effectiveGrowMode(settings);
  if (mode === 'off' || value < first) return { target: first, from: 0, level: value >= first ? 1 : 0 };
  if (mode === 'step') {
    const step = goalStep(settings);
    const level = Math.min(mostSteps, Math.floor((value - first) / step) + 1);
    const target = first + level * step;
    return { target, from: target - step, level };
  }
  let target = first;
  let level = 0;
  while (value >= target && level < mostDoublings) {
    target *= 2;
    level++;
  }
  return { target, from: target / 2, level };
}

/** How far the value is from one number to another, in percent. Divided last, 290 of 1,000 are 29 and not a hair less. */
const percentBetween = (from: number, to: number, value: number): number =>
  to > from ? Math.min(100, Math.max(0, (100 * (value - from)) / (to - from))) : 100;

/** While a level has just been passed the fill runs to the top, and then starts again from the bottom. */
export type LevelUpPhase = 'top' | 'snap' | 'none';

export interface GoalProgress extends GoalLevel {
  /** What has come, or seems to while the goal is only shown at work. */
  drawn: number;
  /** The number to show: what is counted, or what is still missing. */
  shown: number;
  /** The fill in percent. */
  pct: number;
  done: boolean;
}

/** Of a held value; `demo` is the filled share while the goal is only shown at work. */
export function goalProgress(
  settings: WidgetSettings,
  value: number,
  { demo = null, phase = 'none' }: { demo?: number | null; phase?: LevelUpPhase } = {},
): GoalProgress {
  const level = { ...goalLevel(settings, value), ...(demo !== null && { from: 0 }) };
  const { from, target } = level;
  const drawn = demo === null ? value : Math.round(target * demo);
  const filled = percentBetween(from, target, drawn);
  if (countsDown(settings)) {
    const missing = Math.max(0, Math.ceil(target - drawn));
    return { ...level, drawn, shown: missing, pct: 100 - filled, done: missing === 0 };
  }
  const pct = { top: 100, snap: 0, none: filled }[phase];
  return { ...level, drawn, shown: drawn, pct, done: drawn >= target };
}

/** Whether passing a target makes the goal grow, and so is worth an animation. */
export const goalGrows = (settings: WidgetSettings): boolean => effectiveGrowMode(settings) !== 'off';

/** Whether reaching a target is celebrated. */
export const goalCelebrates = (settings: WidgetSettings): boolean =>
  goalMetricOf(settings) === 'likes' &&
  !countsDown(settings) &&
  goalSettings.celebrate.read(settings.celebrate);

/** Some tell how things stand now, and that may become less. And the streamer may empty the month's donations. */
const mayFall = (metric: GoalMetric, { donationsMonth }: StatsRecord): boolean =>
  metric === 'viewers' ||
  metric === 'custom' ||
  (metric === 'donations' && Object.keys(donationsMonth ?? {}).length === 0);

/**
 * Figures that come a moment after the others are nobody's doing. A channel that may broadcast has followers: none are
 * those that the room hasn't told yet.
 */
const isKnown = (metric: GoalMetric, stats: StatsRecord, goals: GoalsState | undefined): boolean => {
  if (metric === 'followersTotal') return (stats.streamer?.followers ?? 0) > 0;
  return (metric !== 'subs' && metric !== 'custom') || goals?.counters !== undefined;
};

/**
 * The value to show, given what was shown before. Figures that only rise during a stream never go back when a late
 * one arrives; a new stream, a reset or another metric begins anew.
 */
export function heldGoalValue(
  previous: Peak | null,
  widget: Pick<WidgetRecord, 'settings'>,
  stats: StatsRecord,
  goals: GoalsState | undefined,
  now: Date,
): Peak {
  const { settings } = widget;
  const metric = goalMetricOf(settings);
  const key = [
    stats.startedAt,
    metric === 'likes' ? stats.likesBefore : '',
    settings.metric,
    settings.gift,
    settings.currency,
    settings.start,
    settings.offset,
    settings.offsetStream,
    metric === 'donations' ? `${now.getFullYear()}-${now.getMonth()}` : '',
    metric === 'subs' ? goals?.counters?.subsResetAt : '',
    isKnown(metric, stats, goals),
  ].join('|');
  const value = goalValue(widget, stats, { goals });
  return mayFall(metric, stats) ? { key, value } : holdPeak(previous, key, value);
}

const demoFillMs = 1800;
const demoDrainAt = 3000;
export const demoMs = 4200;

/** The filled share so long after a demo was asked for; null once it is over. */
export function goalDemo(elapsedMs: number): number | null {
  if (elapsedMs >= demoMs) return null;
  const drained = (elapsedMs - demoDrainAt) / (demoMs - demoDrainAt);
  return clampToUnit(Math.min(elapsedMs / demoFillMs, 1 - drained));
}
