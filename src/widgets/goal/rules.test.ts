/*
 * Pins down the arithmetic of the goal rules with tables of settings and expected results. The
 * first table covers levels, the second the number and fill that are shown. The last two tests
 * follow a demo over its 4.2 seconds, and a held value through a chain of changes in which each
 * step builds on the one before.
 */
import { expect, test } from 'vitest';
import type { Peak } from '@/core/model/goals/meters';
import { emptyLiveStats, type StatsRecord } from '@/core/model/live/stats';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { goalDemo, goalLevel, goalProgress, heldGoalValue } from './rules';

// A target counts as passed once it is met: 999 is level 0, 1,000 is level 1. With a step of 500,
// 2,600 has passed 1,000, 1,500, 2,000 and 2,500, hence level 4. Two rows hit the caps of 40
// doublings and 40,000 steps, and the last two show that useless targets and steps become 1.
test.each<[WidgetSettings, value: number, level: number, from: number, target: number]>([
  [{ target: 1000 }, 999, 0, 0, 1000],
  [{ target: 1000 }, 1000, 1, 1000, 2000],
  [{ target: 1000, growStep: 500 }, 1000, 1, 1000, 1500],
  [{ target: 1000, growStep: 500 }, 2600, 4, 2500, 3000],
  [{ target: 100, grow: 'double' }, 450, 3, 400, 800],
  [{ target: 1, grow: 'double' }, 2 ** 60, 40, 2 ** 39, 2 ** 40],
  [{ target: 1, growStep: 1 }, 100_000, 40_000, 40_000, 40_001],
  [{ target: 1000, grow: 'off' }, 1500, 1, 0, 1000],
  [{ target: 1000, countdown: true }, 1500, 1, 0, 1000],
  [{ target: 'x', growStep: -5 }, 0, 0, 0, 1],
  [{ target: 0, growStep: 0 }, 3, 3, 3, 4],
])(
  'a goal of %o that has come to %d is on level %d, from %d to %d',
  (settings, value, level, from, target) => {
    expect(goalLevel(settings, value)).toEqual({ level, from, target });
  },
);

// A growing goal that just meets its target is at 0 percent and not done, as it already fills
// towards the next one. A countdown rounds up what is missing: 487.5 of 500 leaves 12.5, shown as
// 13, with a fill of 2.5.
test.each<[WidgetSettings, value: number, shown: number, pct: number, done: boolean]>([
  [{ target: 1000 }, 370, 370, 37, false],
  [{ target: 1000 }, 1000, 1000, 0, false],
  [{ target: 1000, grow: 'off' }, 290, 290, 29, false],
  [{ target: 1, growStep: 1 }, 100_000, 100_000, 100, true],
  [{ target: 1000, grow: 'off' }, 1500, 1500, 100, true],
  [{ target: 500, countdown: true }, 120, 380, 76, false],
  [{ target: 500, countdown: true }, 487.5, 13, 2.5, false],
  [{ target: 500, countdown: true }, 700, 0, 0, true],
])('a goal of %o that has come to %d shows %d and a fill of %d %%', (settings, value, shown, pct, done) => {
  const progress = goalProgress(settings, value);
  expect(progress).toMatchObject({ shown, done });
  // Whole percents are written cut off, so a hair less would be one less.
  expect(progress.pct).toBe(pct);
});

test('a demo fills the present target from empty, whatever has come', () => {
  const demo = (elapsed: number, settings: WidgetSettings = {}) =>
    goalProgress({ target: 1000, ...settings }, 1200, { demo: goalDemo(elapsed) });
  // 1,200 has passed the first 1,000, so the demo fills towards 2,000, and from 0 instead of
  // 1,000. It is half full at 900 ms, full from 1,800 to 3,000, and half drained at 3,600.
  expect([0, 900, 1800, 2999, 3600].map(elapsed => demo(elapsed).shown)).toEqual([0, 1000, 2000, 2000, 1000]);
  expect(demo(1800)).toMatchObject({ pct: 100, done: true });
  // A countdown doesn't grow, so its target is still 1,000, and its demo runs from full to empty.
  expect(demo(0, { countdown: true })).toMatchObject({ shown: 1000, pct: 100, done: false });
  expect(demo(1800, { countdown: true })).toMatchObject({ shown: 0, pct: 0, done: true });
  // The end itself counts as over.
  expect(goalDemo(4200)).toBeNull();
});

test('holds what only rises, until it is about something else', () => {
  // Carried from one call to the next, so the expectations below depend on their order.
  let held: Peak | null = null;
  const show = (
    settings: WidgetSettings,
    change: Partial<StatsRecord>,
    now = new Date(2026, 11, 31),
    subsResetAt = 0,
  ) => {
    // Three subscribers, at times 5, 6 and 7. Those before the reset are dropped, so a reset at 7
    // leaves one.
    const goals = { counters: { subs: [5, 6, 7].filter(at => at >= subsResetAt), subsResetAt, custom: {} } };
    held = heldGoalValue(held, { settings }, { ...emptyLiveStats, startedAt: 1, ...change }, goals, now);
    return held.value;
  };
  expect(show({}, { likes: 500 })).toBe(500);
  // The late 480 has the same key as the 500 before it, so the peak stays. Another startedAt makes
  // a new key, which is why 3 can follow.
  expect(show({}, { likes: 480 })).toBe(500);
  expect(show({}, { likes: 3, startedAt: 2 })).toBe(3);
  expect(show({ offset: 3, offsetStream: 2 }, { likes: 3, startedAt: 2 })).toBe(0);
  expect(show({ metric: 'viewers' }, { viewers: 120 })).toBe(120);
  // Viewers may fall, so nothing is held.
  expect(show({ metric: 'viewers' }, { viewers: 90 })).toBe(90);
  expect(show({ metric: 'subs' }, {})).toBe(3);
  expect(show({ metric: 'subs' }, {}, undefined, 7)).toBe(1);
  const donations = { metric: 'donations', start: 50 };
  expect(show(donations, { donationsMonth: { USD: 1000 } })).toBe(60);
  // 1,000 adds 10 to the start of 50, and 900 would give 59, but the month is the same and 60 is
  // held.
  expect(show(donations, { donationsMonth: { USD: 900 } })).toBe(60);
  // January changes the month in the key, so the value may drop to 53.
  expect(show(donations, { donationsMonth: { USD: 300 } }, new Date(2027, 0, 1))).toBe(53);
  // The key is the same as just before, yet an empty month isn't held against the earlier 53: only
  // the start of 50 remains.
  expect(show(donations, { donationsMonth: {} }, new Date(2027, 0, 1))).toBe(50);
});
