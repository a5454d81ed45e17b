import type { ActivityEvent, PlatformActivity } from '@/core/model/live/platformActivity';

/** How the ticker moves: a total that counts up, and rows that scroll through a window of five. */

const visibleRows = 5;
const rowHeight = 44;
const countUpMs = 4600;
const slowestPx = 26;
const fastestPx = 260;
const longestBacklog = 60;

export interface TickerMotion {
  /** The number that is to be read now. */
  total: number;
  count: { from: number; to: number; startedAt: number };
  /** On screen, oldest first; the sixth is on its way in. */
  rows: readonly ActivityEvent[];
  /** Waiting to come in, oldest first. */
  backlog: readonly ActivityEvent[];
  /** How far the rows have moved up, in pixels. */
  offset: number;
  /** The newest row taken so far; 0 before there was any. */
  lastId: number;
}

export const restingTicker: TickerMotion = {
  total: 0,
  count: { from: 0, to: 0, startedAt: 0 },
  rows: [],
  backlog: [],
  offset: 0,
  lastId: 0,
};

/** Takes in new figures. `still` shows them at once, without any movement. */
export function takeActivity(
  motion: TickerMotion,
  { total, recent }: PlatformActivity,
  now: number,
  still: boolean,
): TickerMotion {
  const first = motion.lastId === 0;
  const fresh = recent.filter(({ id }) => id > motion.lastId).reverse();
  const lastId = Math.max(motion.lastId, recent[0]?.id ?? 0);
  if (first || still) {
    const rows = first ? fresh : [...motion.rows, ...fresh];
    return {
      total,
      count: { from: total, to: total, startedAt: now },
      rows: rows.slice(-visibleRows),
      backlog: [],
      offset: 0,
      lastId,
    };
  }
  const from = Math.min(motion.total, total);
  return {
    ...motion,
    total: from,
    count: { from, to: total, startedAt: now },
    backlog: [...motion.backlog, ...fresh].slice(-longestBacklog),
    lastId,
  };
}

/** The next picture, or the same record when nothing is left to move. */
export function moveTicker(motion: TickerMotion, now: number, sinceLastMs: number): TickerMotion {
  return moveRows(countUp(motion, now), sinceLastMs);
}

function countUp(motion: TickerMotion, now: number): TickerMotion {
  const { from, to, startedAt } = motion.count;
  if (motion.total === to) return motion;
  const progress = Math.min(1, (now - startedAt) / countUpMs);
  return { ...motion, total: Math.round(from + (to - from) * progress) };
}

function moveRows(motion: TickerMotion, sinceLastMs: number): TickerMotion {
  const { rows, backlog, offset } = motion;
  if (rows.length <= visibleRows) {
    if (backlog.length === 0) return motion;
    return { ...motion, rows: [...rows, backlog[0]!], backlog: backlog.slice(1) };
  }
  // The more are waiting the faster it goes, so that the ticker stays with what happens now.
  const wanted = (rowHeight * (backlog.length + 1) * 1000) / countUpMs;
  const speed = Math.min(fastestPx, Math.max(slowestPx, wanted));
  const moved = offset + (speed * sinceLastMs) / 1000;
  return moved < rowHeight ? { ...motion, offset: moved } : { ...motion, rows: rows.slice(1), offset: 0 };
}
