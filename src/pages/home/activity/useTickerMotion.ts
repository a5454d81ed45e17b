import { type RefObject, useEffect, useRef, useState } from 'react';
import { flushSync } from 'react-dom';
import { isAway } from '@/core/desktop/desktop';
import type { ActivityEvent, PlatformActivity } from '@/core/model/live/platformActivity';
import { formatHe } from '@/core/model/text/numbers';
import { moveTicker, restingTicker, takeActivity } from './tickerMotion';

const firstStepMs = 16;
const longestStepMs = 50;

/**
 * Moves the ticker from one answer to the next. The number and the place of the list are written straight into
 * their elements: drawing the card again sixty times a second would cost the stream's computer too much.
 */
export function useTickerMotion(
  total: RefObject<HTMLElement | null>,
  list: RefObject<HTMLElement | null>,
): { rows: readonly ActivityEvent[]; take: (activity: PlatformActivity) => void; show: () => void } {
  const [rows, setRows] = useState<readonly ActivityEvent[]>([]);
  const motion = useRef(restingTicker);
  const request = useRef(0);
  const lastFrame = useRef<number | null>(null);
  const interrupted = useRef(false);

  const place = () => {
    if (total.current) total.current.textContent = formatHe(motion.current.total);
    if (list.current) list.current.style.transform = `translateY(${-motion.current.offset}px)`;
  };

  const frame = (time: number) => {
    request.current = 0;
    interrupted.current = isAway();
    if (interrupted.current) return;
    const sinceLast = lastFrame.current === null ? firstStepMs : time - lastFrame.current;
    lastFrame.current = time;
    const old = motion.current;
    motion.current = moveTicker(old, Date.now(), Math.min(longestStepMs, sinceLast));
    if (motion.current === old) return;
    // In the same frame as the new place of the list, or the rows would jump.
    if (motion.current.rows !== old.rows) flushSync(() => setRows(motion.current.rows));
    place();
    request.current = requestAnimationFrame(frame);
  };

  const start = () => {
    if (request.current) return;
    lastFrame.current = null;
    request.current = requestAnimationFrame(frame);
  };

  const show = () => {
    place();
    // Or whoever comes back to the window finds a row cut in half until the next answer.
    if (interrupted.current && !isAway()) start();
  };

  const take = (activity: PlatformActivity) => {
    const still = matchMedia('(prefers-reduced-motion: reduce)').matches;
    motion.current = takeActivity(motion.current, activity, Date.now(), still);
    setRows(motion.current.rows);
    start();
  };

  useEffect(() => () => cancelAnimationFrame(request.current), []);

  return { rows, take, show };
}
