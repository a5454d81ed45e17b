/*
 * Feeds addSample 110 hours of half-minute samples, 13,201 in all, and checks by the times left
 * which ones were thinned out.
 */
import { expect, test } from 'vitest';
import type { TimelineSample } from '@/core/model/live/stats';
import { addSample, sampleEveryMs } from './timeline';

test('the curve of a stream of days begins where it began, and is as fine as can be everywhere', () => {
  const timeline: TimelineSample[] = [];
  const hours = 3_600_000;
  for (let t = 0; t <= 110 * hours; t += sampleEveryMs)
    addSample(timeline, { t, viewers: 0, likes: t, coins: 0 });
  const times = timeline.map(({ t }) => t);
  expect([times[0], times.at(-1), times.length]).toEqual([0, 110 * hours, 1000]);
  const gaps = times.slice(1).map((t, place) => t - times[place]!);
  // The newest 480 samples are never thinned, and between 480 samples lie 479 gaps.
  expect(gaps.slice(-479).every(gap => gap === sampleEveryMs)).toBe(true);
  expect(Math.max(...gaps)).toBeLessThan(hours / 2);
});
