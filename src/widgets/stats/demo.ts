/*
 * Makes up figures for the editor from a tick count and a time alone, with no randomness, so the
 * same two arguments give the same stream. The result has the shape of the real data, a stats
 * record and a tracker sample, and so passes through `metricValue` like live figures.
 */
import { emptyLiveStats, type StatsRecord } from '@/core/model/live/stats';
import { emptyTotals, type StatsTrackerSample, type StreamTotals } from '@/core/model/live/streamTracker';

/**
 * Both start times lie this far before `now`, so the hourly rate covers a full hour and the 6420
 * coins of `m60` come out as 6420.
 */
const hourMs = 3_600_000;

/** What a figure begins with, and about how much it grows with each tick. */
const growth = {
  viewers: [1284, 6],
  likes: [48_210, 180],
  messages: [932, 3],
  shares: [214, 1],
  follows: [386, 1],
  gifts: [517, 2],
  coins: [12_840, 60],
} as const;

/** A lively stream for editors, which goes on with each tick. */
export function statsDemoData(tick: number, now: number): { stats: StatsRecord; sample: StatsTrackerSample } {
  // The factor in brackets runs from 1 to 2, which makes the steps uneven. Likes at tick 3: 21 % 5
  // is 1, the factor 1.25, and 48,210 + 180 × 3 × 1.25 gives 48,885. Tick 0 gives the bases.
  const figures = Object.fromEntries(
    Object.entries(growth).map(([figure, [base, step]]) => [
      figure,
      base + Math.round(step * tick * (1 + ((7 * tick) % 5) / 4)),
    ]),
  ) as Record<keyof typeof growth, number>;
  // The remainders keep the last minute's sums in a range however long the editor stays open:
  // likes run from 820 to 979, and tick 5 gives 820 + 185 % 160 = 845.
  const m1: StreamTotals = {
    likes: 820 + ((37 * tick) % 160),
    comments: 14 + (tick % 6),
    shares: 3 + (tick % 3),
    follows: 6 + (tick % 4),
    gifts: 9 + (tick % 5),
    coins: 240 + ((53 * tick) % 300),
  };
  // The curve is kept from falling below 800. Its last point is replaced below by the current
  // viewers, so that it ends at the number shown beside it.
  const viewers = wave(1, 1200).map(count => Math.max(800, count));
  return {
    stats: { ...emptyLiveStats, ...figures, startedAt: now - hourMs },
    sample: {
      at: now,
      sums: {
        m1,
        m5: { ...m1, likes: 5 * m1.likes },
        m15: { ...m1, likes: 14 * m1.likes },
        m60: { ...m1, coins: 6420 },
      },
      minutes: {
        likes: wave(2, 900),
        comments: wave(3, 18),
        shares: wave(4, 4),
        follows: wave(5, 8),
        gifts: wave(6, 10),
        coins: wave(7, 260),
      },
      viewers: [...viewers.slice(0, -1), figures.viewers],
      streamStart: now - hourMs,
      lifetime: emptyTotals(),
      lifetimeSince: 0,
    },
  };
}

/**
 * Thirty points, one for each minute, made of two sines and a slow rise that adds nearly half of
 * `scale` by the end. `phase` shifts the sines, so that the curves don't all move together.
 */
const wave = (phase: number, scale: number): number[] =>
  Array.from({ length: 30 }, (_, i) =>
    Math.round(
      scale * (0.55 + 0.3 * Math.sin(i / 3.1 + phase) + 0.15 * Math.sin(i / 1.3 + 2 * phase) + i / 60),
    ),
  );
