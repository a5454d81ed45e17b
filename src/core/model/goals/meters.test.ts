/*
 * Checks the arithmetic of the meters with worked numbers: the hype train's thresholds and decay,
 * the laps of the like meters, the offset of a restarted count and its motion. The train's level
 * tests share one table of five thresholds, and the lap tests lay their changes over the default
 * settings. Times are passed in as plain numbers, so no result depends on a clock.
 */
import { expect, test } from 'vitest';
import {
  balloonLaps,
  holdPeak,
  hypeDisplayProgress,
  hypeLevel,
  hypeNow,
  hypeProgress,
  hypeThresholds,
  isSmallStep,
  type LapSettings,
  lapState,
  lapTarget,
  streamOffsetValue,
  tapGoalLaps,
  tweenCount,
} from './meters';

const thresholds = hypeThresholds(5, 150, 1.9);

test('the levels of the hype train', () => {
  // Rounding touches only the stored values, not the running total: 976.5 + 1028.85 = 2005.35 is
  // kept as 2005.4.
  expect(hypeThresholds(8, 150, 1.9)).toEqual([0, 150, 435, 976.5, 2005.4, 3960.2, 7674.3, 14731.2]);
  expect(hypeThresholds(12, 150, 1.9)).toHaveLength(10);
  // Zero levels fall back to five, and a scale below 1 counts as 1, so the steps stay at 10.
  expect(hypeThresholds(0, 10, 0.5)).toEqual([0, 10, 20, 30, 40]);
  expect([0.4, 0.5, 150, 2005.4, 9999].map(points => hypeLevel(points, thresholds))).toEqual([0, 1, 2, 5, 5]);
  expect([
    hypeProgress(75, 1, thresholds),
    hypeProgress(0, 0, thresholds),
    hypeProgress(3000, 5, thresholds),
  ]).toEqual([0.5, 0, 1]);
});

test('the train moves on with every point and is at the end on the last level', () => {
  const place = (points: number) => hypeDisplayProgress(points, hypeLevel(points, thresholds), thresholds);
  // 75 points are half of level 1, which is a fifth of the track: 0.5 / 5 = 0.1.
  expect([0, 75, 150, 2005.4, 5000].map(place)).toEqual([0, 0.1, 0.2, 1, 1]);
  for (let points = 10; points <= 2010; points += 10)
    expect(place(points)).toBeGreaterThan(place(points - 10) - 1e-9);
});

test('hype fades after its grace time', () => {
  const left = (hype: number, now: number, decayPct = 0.05) =>
    Number(hypeNow({ hype, sampledAt: 1000, graceUntil: 2000, decayFlat: 6, decayPct }, now).toFixed(1));
  // Loss begins at 2000, so 12,000 is ten seconds in: (1000 + 120) × e^-0.5 − 120 = 559.3, with
  // 120 from 6 / 0.05. Without a share the loss is linear: 200 − 60 = 140.
  expect([left(1000, 2000), left(1000, 12_000), left(100, 12_000), left(200, 12_000, 0)]).toEqual([
    1000, 559.3, 13.4, 140,
  ]);
  expect([left(100, 60_000), left(-3, 0)]).toEqual([0, 0]);
});

const laps = (changed: Partial<LapSettings>): LapSettings => ({ ...tapGoalLaps({}), ...changed });

// Only the named fields are compared. Growing by 500, laps of 1000 and 1500 are full at exactly
// 2500; by default the second lap takes 2000, which leaves 1500 in it.
test.each<[string, number, Partial<LapSettings>, Partial<ReturnType<typeof lapState>>]>([
  ['at the start', 0, {}, { lap: 1, cleared: 0, size: 1000, remaining: 1000, fraction: 0, phase: 'running' }],
  ['a lap is just full', 1000, {}, { lap: 2, cleared: 1, size: 2000, into: 0 }],
  ['more than a lap', 2500, {}, { lap: 2, cleared: 1, size: 2000, into: 1500, remaining: 500 }],
  ['growing by 500', 2500, { growBy: 500 }, { lap: 3, cleared: 2, size: 2000, into: 0 }],
  ['all alike', 2500, { mode: 'reset' }, { lap: 3, cleared: 2, into: 500, fraction: 0.5 }],
  ['nearly full', 900, {}, { lap: 1, phase: 'close' }],
  ['the only lap', 1000, { mode: 'stop' }, { lap: 1, cleared: 1, remaining: 0, fraction: 1, phase: 'done' }],
  ['the last lap', 5000, { mode: 'reset', maxLaps: 2 }, { lap: 2, cleared: 2, into: 1000, phase: 'done' }],
])('laps: %s', (_, count, changed, state) => {
  expect(lapState(count, laps(changed))).toMatchObject(state);
});

test('growing laps turn exactly where they are full, however far the count is', () => {
  for (const [target, growBy] of [
    [10, 1],
    [1000, 0],
    [333, 7],
  ] as const) {
    const settings = laps({ target, growBy });
    // Adding up the sizes lap by lap gives a reference for the square root behind `lapState`,
    // which could miss by one lap right at these edges.
    let full = 0;
    for (let lap = 1; lap <= 2000; lap++) {
      full += lapTarget(settings, lap);
      const before = lapState(full - 1, settings);
      const after = lapState(full, settings);
      expect([before.cleared, before.remaining, after.cleared, after.into]).toEqual([lap - 1, 1, lap, 0]);
    }
  }
});

test('settings of the like meters, whatever they hold', () => {
  expect(tapGoalLaps({ target: '', mode: 'x', growBy: '50', maxLaps: 5000 })).toEqual({
    target: 1000,
    mode: 'grow',
    growBy: 50,
    maxLaps: 1000,
  });
  expect(balloonLaps({ target: 3, grow: 'yes', maxLaps: 4 })).toEqual({
    target: 10,
    mode: 'reset',
    growBy: 0,
    maxLaps: 0,
  });
});

test('a count starts again only within the stream in which it was reset', () => {
  const reset = { offset: 300, offsetStream: 7 };
  // 200 lies below the offset of 300, so the result is held at 0.
  expect([streamOffsetValue(500, 7, reset), streamOffsetValue(200, 7, reset)]).toEqual([200, 0]);
  expect([streamOffsetValue(500, 8, reset), streamOffsetValue(500, 8, null)]).toEqual([500, 500]);
});

test('the motion of a count', () => {
  expect([0, 300, 600, 900].map(ms => tweenCount(100, 200, ms))).toEqual([100, 195, 200, 200]);
  expect([105, 110, 90].map(next => isSmallStep(100, next))).toEqual([true, false, true]);
  const peak = holdPeak(null, 'likes', 5);
  // `toBe` asks for the same object, not an equal one, when the value doesn't rise.
  expect(holdPeak(peak, 'likes', 4)).toBe(peak);
  expect([holdPeak(peak, 'likes', 6), holdPeak(peak, 'gifts', 1)]).toEqual([
    { key: 'likes', value: 6 },
    { key: 'gifts', value: 1 },
  ]);
});
