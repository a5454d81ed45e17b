/*
 * Tests the ticker's motion as pure functions: answers go into takeActivity, and moveTicker is
 * called with made-up times, so no browser or real clock is needed. The cases cover the first
 * answer, the scrolling of new rows, and the counting total.
 */
import { expect, test } from 'vitest';
import type { ActivityEvent, PlatformActivity } from '@/core/model/live/platformActivity';
import { moveTicker, restingTicker, type TickerMotion, takeActivity } from './tickerMotion';

/** Rows of these ids, as the service gives them: the newest first. */
const answer = (total: number, newest: number, count: number): PlatformActivity => ({
  at: 0,
  total,
  since: 0,
  lastHour: 0,
  day: 0,
  live: 0,
  recent: Array.from({ length: count }, (_, i) => ({ id: newest - i }) as ActivityEvent),
});
const ids = ({ rows, backlog }: TickerMotion) => [rows.map(row => row.id), backlog.map(row => row.id)];

test('the first answer shows at once; an empty one leaves the next to be the first', () => {
  // An answer without rows leaves lastId at 0, so the next one still counts as the first and shows
  // without scrolling.
  const empty = takeActivity(restingTicker, answer(10, 0, 0), 0, false);
  const first = takeActivity(empty, answer(500, 60, 60), 0, false);
  expect(ids(first)).toEqual([[56, 57, 58, 59, 60], []]);
  expect(first.total).toBe(500);
  expect(moveTicker(first, 1000, 16)).toBe(first);
});

test('new rows scroll through, faster the more of them wait, until five stand still', () => {
  const first = takeActivity(restingTicker, answer(500, 10, 10), 0, false);
  let motion = takeActivity(first, answer(500, 13, 13), 0, false);
  expect(ids(motion)).toEqual([
    [6, 7, 8, 9, 10],
    [11, 12, 13],
  ]);
  motion = moveTicker(motion, 0, 16);
  expect(ids(motion)[0]).toEqual([6, 7, 8, 9, 10, 11]);
  // The step before only brought row 11 in. With two more waiting the speed is 44 × 3 / 4.6 s,
  // about 28.7 px a second, or 1.43 px in 50 ms.
  expect(moveTicker(motion, 0, 50).offset).toBeCloseTo(((44 * 3 * 1000) / 4600) * 0.05);

  let ms = 0;
  // Ends by identity: moveTicker gives back the same record once nothing moves.
  for (let next = moveTicker(motion, 0, 16); next !== motion; next = moveTicker(motion, 0, 16)) {
    motion = next;
    ms += 16;
  }
  expect([...ids(motion), motion.offset]).toEqual([[9, 10, 11, 12, 13], [], 0]);
  // The first row takes about 1.5 seconds, the other two about 1.7 each at the slowest speed of 26
  // px a second.
  expect(ms).toBeGreaterThan(4600);
  expect(ms).toBeLessThan(5300);
});

test('the total counts up, never down, and stands still for those who want it', () => {
  const first = takeActivity(restingTicker, answer(1000, 10, 5), 0, false);
  const rising = takeActivity(first, answer(2000, 10, 5), 0, false);
  // 2300 ms is half of the 4600 ms count, hence 1500; at 9000 ms the progress is capped at 1.
  expect([0, 2300, 9000].map(now => moveTicker(rising, now, 16).total)).toEqual([1000, 1500, 2000]);
  expect(takeActivity(rising, answer(800, 10, 5), 0, false)).toMatchObject({
    total: 800,
    count: { to: 800 },
  });
  const still = takeActivity(first, answer(2000, 12, 7), 0, true);
  expect([still.total, ...ids(still)]).toEqual([2000, [8, 9, 10, 11, 12], []]);
});
