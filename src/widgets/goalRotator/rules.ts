/** Which goals take turns, and how long each of them stands. */

import type { GoalMetric } from '@/core/model/goals/goalValue';
import { clampNumber, numberOr, stringOr } from '@/core/model/text/format';
import type { WidgetSettings } from '@/core/model/widgets/widget';

/** In the order of their turns. */
export const rotatorDefaultTargets = {
  likes: 10_000,
  coins: 1000,
  follows: 50,
  shares: 25,
  viewers: 100,
  comments: 300,
  giftsCount: 100,
  subs: 5,
} as const satisfies Partial<Record<GoalMetric, number>>;

export type RotatorMetric = keyof typeof rotatorDefaultTargets;
export const rotatorMetrics = Object.keys(rotatorDefaultTargets) as RotatorMetric[];

export interface RotatorLeg {
  metric: RotatorMetric;
  target: number;
}

/** The setting that holds the target of one leg. */
export const targetKey = (metric: RotatorMetric): string => `t-${metric}`;

/** One goal alone has nothing to take turns with. */
export const fewestLegs = 2;
const usualLegs: readonly RotatorMetric[] = ['likes', 'coins', 'follows', 'shares'];

export function rotatorLegs(settings: WidgetSettings): RotatorLeg[] {
  const named = stringOr(settings.legs, '')
    .split(',')
    .map(part => part.trim());
  const known = rotatorMetrics.filter(metric => named.includes(metric));
  return (known.length < fewestLegs ? usualLegs : known).map(metric => ({
    metric,
    target: Math.max(1, numberOr(settings[targetKey(metric)], 0) || rotatorDefaultTargets[metric]),
  }));
}

export const secondsRange = { fallback: 8, min: 3, max: 60 } as const;

/** An emptied field is no time at all, and so the shortest. */
export const rotatorSeconds = (value: unknown): number =>
  clampNumber(value === '' ? 0 : value, secondsRange.fallback, secondsRange.min, secondsRange.max);
