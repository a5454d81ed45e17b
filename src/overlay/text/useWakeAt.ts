import { type DependencyList, useEffect, useEffectEvent, useState } from 'react';

/** Timers can't wait longer than 2^31 milliseconds. */
const longestWait = 2_147_000_000;
const shortestWait = 30;
/** Woken a moment late, the caller finds the time it asked for in the past. */
const late = 20;

/**
 * Renders the caller again when its display is due to change, and not before. `nextAt` says when that is, given the
 * time of the last wake-up, which is also the result; null lets the caller sleep.
 */
export function useWakeAt(nextAt: (now: number) => number | null, dependencies: DependencyList): number {
  const [now, setNow] = useState(Date.now);
  const next = useEffectEvent(nextAt);

  useEffect(() => {
    const at = next(now);
    if (at === null) return;
    const wait = Math.min(longestWait, Math.max(shortestWait, at - Date.now() + late));
    const timer = setTimeout(() => setNow(Date.now()), wait);
    return () => clearTimeout(timer);
  }, [now, ...dependencies]);

  return now;
}
