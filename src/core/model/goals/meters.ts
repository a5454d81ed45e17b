/** The arithmetic behind the meters: the hype train's levels, the laps of the like meters, a count's motion. */
import { settle } from '../effects/cubicBezier';
import { clampToUnit } from '../text/format';
import { choice, flag, number, readSettings, whole } from '../widgets/settingTable';
import type { WidgetSettings } from '../widgets/widget';

/* ---- Hype train ---- */

export const hypeDefaults = {
  levels: 5,
  /** Points from level 1 to level 2. */
  cost: 150,
  /** How many times longer each level's way is than the one before. */
  scale: 1.9,
  /** Points for one of each. */
  weights: { coin: 1, like: 0.5, share: 25, follow: 15, sub: 300, chat: 0 },
  /** Points lost a second. */
  decayFlat: 6,
  /** Share of the points lost a second. */
  decayPct: 0.05,
  /** How long nothing is lost after something came. */
  graceMs: 1200,
  /** The most that one viewer adds in a run with anything but gifts; 0 for no limit. */
  freeCap: 400,
} as const;

export const hypeLevelCount = whole(hypeDefaults.levels, 3, 8);

/** The points at which each level begins; level 1 begins at 0. */
export function hypeThresholds(levels: number, cost: number, scale: number): number[] {
  const count = Math.min(10, Math.max(2, Math.round(levels) || hypeDefaults.levels));
  const thresholds = [0];
  let step = Math.max(1, cost);
  let total = 0;
  while (thresholds.length < count) {
    total += step;
    thresholds.push(Math.round(total * 10) / 10);
    step *= Math.max(1, scale);
  }
  return thresholds;
}

/** From 0, which is no hype at all, to the number of levels. */
export const hypeLevel = (points: number, thresholds: readonly number[]): number =>
  points < 0.5 ? 0 : 1 + thresholds.slice(1).filter(threshold => points >= threshold).length;

/** How far the points are within their level, from 0 to 1. */
export function hypeProgress(points: number, level: number, thresholds: readonly number[]): number {
  if (level <= 0) return 0;
  const from = thresholds[level - 1];
  const to = thresholds[level];
  if (from === undefined || to === undefined) return 1;
  return clampToUnit((points - from) / Math.max(1, to - from));
}

/**
 * The train's place on its whole track, from 0 to 1. Every level has an equal part of the track, however many points
 * it takes; whoever reaches the last level is at the end.
 */
export function hypeDisplayProgress(points: number, level: number, thresholds: readonly number[]): number {
  if (level <= 0) return 0;
  return clampToUnit((level - 1 + hypeProgress(points, level, thresholds)) / thresholds.length);
}

export interface HypeSample {
  /** The points at the time of the sample. */
  hype: number;
  sampledAt: number;
  /** Nothing is lost before this time. */
  graceUntil: number;
  decayFlat: number;
  decayPct: number;
}

/** What is left of the points now. */
export function hypeNow(
  { hype, sampledAt, graceUntil, decayFlat, decayPct }: HypeSample,
  now: number,
): number {
  const seconds = (now - Math.max(sampledAt, graceUntil)) / 1000;
  if (hype <= 0 || seconds <= 0) return Math.max(0, hype);
  const floor = decayPct > 0 ? decayFlat / decayPct : 0;
  const left =
    decayPct > 0 ? (hype + floor) * Math.exp(-decayPct * seconds) - floor : hype - decayFlat * seconds;
  return left < 0.5 ? 0 : left;
}

/* ---- Laps: a target that is reached again and again ---- */

/** `grow`: every lap is bigger; `reset`: all are alike; `stop`: there is only one. */
export const lapModes = ['grow', 'reset', 'stop'] as const;
export type LapMode = (typeof lapModes)[number];

export interface LapSettings {
  /** The size of the first lap. */
  target: number;
  mode: LapMode;
  /** 0 grows by the size of the first lap. */
  growBy: number;
  /** 0 for no limit. */
  maxLaps: number;
}

export interface LapState {
  /** The current lap, from 1. */
  lap: number;
  cleared: number;
  size: number;
  /** What is counted in the current lap. */
  into: number;
  remaining: number;
  fraction: number;
  /** `close`: about to be full; `done`: the last lap is full, and stays so. */
  phase: 'running' | 'close' | 'done';
}

const firstLap = (target: number): number => Math.max(10, Math.round(target) || 0);

function lapStep({ target, mode, growBy }: LapSettings): number {
  if (mode !== 'grow') return 0;
  const step = Math.round(growBy);
  return step > 0 ? step : firstLap(target);
}

export const lapTarget = (settings: LapSettings, lap: number): number =>
  firstLap(settings.target) + (lap - 1) * lapStep(settings);

/** How many whole laps a count fills. Likes go into the millions, so this doesn't run round lap by lap. */
function lapsIn(count: number, first: number, step: number): number {
  if (step === 0) return Math.floor(count / first);
  const sizeOf = (laps: number) => laps * first + (step * laps * (laps - 1)) / 2;
  const half = first - step / 2;
  const laps = Math.floor((Math.sqrt(half * half + 2 * step * count) - half) / step);
  // The root may miss by a hair where a lap is just full.
  if (sizeOf(laps) > count) return laps - 1;
  return sizeOf(laps + 1) <= count ? laps + 1 : laps;
}

/** The last tenth of a lap is the time to push. */
const closeFrom = 0.9;

export function lapState(count: number, settings: LapSettings): LapState {
  const first = firstLap(settings.target);
  const step = lapStep(settings);
  const total = Math.max(0, count);
  const cleared = lapsIn(total, first, step);
  const last = settings.mode === 'stop' ? 1 : settings.maxLaps;
  if (last > 0 && cleared >= last) {
    const size = lapTarget(settings, last);
    return { lap: last, cleared: last, size, into: size, remaining: 0, fraction: 1, phase: 'done' };
  }
  const size = lapTarget(settings, cleared + 1);
  const into = total - cleared * first - (step * cleared * (cleared - 1)) / 2;
  const fraction = into / size;
  return {
    lap: cleared + 1,
    cleared,
    size,
    into,
    remaining: size - into,
    fraction,
    phase: fraction >= closeFrom ? 'close' : 'running',
  };
}

const firstTarget = (usual: number) => number(usual, 10, 10_000_000);
const growBy = number(0, 0, 10_000_000);

export const tapGoalSettings = {
  target: firstTarget(1000),
  mode: choice<LapMode>(...lapModes),
  growBy,
  maxLaps: number(0, 0, 1000),
};
export const tapGoalLaps = (settings: WidgetSettings): LapSettings => readSettings(tapGoalSettings, settings);

export const balloonSettings = { target: firstTarget(5000), grow: flag(false), growBy };

/** Balloons never run out. */
export function balloonLaps(settings: WidgetSettings): LapSettings {
  const { grow, ...laps } = readSettings(balloonSettings, settings);
  return { ...laps, mode: grow ? 'grow' : 'reset', maxLaps: 0 };
}

/** The count at which a streamer began again, which holds only for the stream in which that was. */
export interface StreamOffset {
  offset: number;
  offsetStream: number;
}

export const streamOffsetValue = (
  count: number,
  streamStart: number,
  record: StreamOffset | null | undefined,
): number => Math.max(0, record?.offsetStream === streamStart ? count - record.offset : count);

/* ---- The motion of a count ---- */

export { settle as easeGoal };

export const tweenMs = 600;

/** What to show of a count that moves to a new value. */
export const tweenCount = (from: number, to: number, elapsedMs: number): number =>
  Math.round(from + (to - from) * settle(elapsedMs / tweenMs));

/** Too little to be worth a motion; a count that falls never moves. */
export const isSmallStep = (previous: number, next: number): boolean => next < previous + 10;

export interface Peak {
  key: string;
  value: number;
}

/** A value that only rises, until it is about something else. */
export const holdPeak = (previous: Peak | null | undefined, key: string, value: number): Peak =>
  previous?.key === key && previous.value >= value ? previous : { key, value };
