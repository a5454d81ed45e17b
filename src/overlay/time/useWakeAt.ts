import { type DependencyList, useEffect, useEffectEvent, useMemo, useReducer } from 'react';
import { useStillAt } from '@/core/time/motion';

/** Timers can't wait longer than 2^31 milliseconds. */
const longestWait = 2_147_000_000;
const shortestWait = 30;
/** Woken a moment late, the caller finds the time it asked for in the past. */
const late = 20;

/**
 * Renders the caller again when its display is due to change, and not before. `nextAt` says when that is, given the
 * time that is also the result: of the last waking, or of the last change of a dependency. Null lets the caller sleep.
 */
export function useWakeAt(nextAt: (now: number) => number | null, dependencies: DependencyList): number {
  const stillAt = useStillAt();
  const [woken, wake] = useReducer((count: number) => count + 1, 0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each waking and each change reads the clock anew
  const now = useMemo(() => stillAt ?? Date.now(), [stillAt, woken, ...dependencies]);
  const next = useEffectEvent(nextAt);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a clock that is set back may read the same after a waking
  useEffect(() => {
    const at = stillAt === null ? next(now) : null;
    if (at === null) return;
    const wait = Math.min(longestWait, Math.max(shortestWait, at - Date.now() + late));
    const timer = setTimeout(wake, wait);
    return () => clearTimeout(timer);
  }, [stillAt, now, woken, ...dependencies]);

  return now;
}
