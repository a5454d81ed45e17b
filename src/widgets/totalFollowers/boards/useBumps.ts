import { useEffect, useRef, useState } from 'react';
import { isPageHidden } from '@/core/time/pageHidden';

/** One rise of the count. */
export interface Bump {
  id: number;
  /** By how many. */
  delta: number;
}

export const followerBumpMs = 1600;
const mostBumps = 3;

/** The latest rises of the count, each for as long as it is shown. What falls, falls silently. */
export function useBumps(value: number): readonly Bump[] {
  const [bumps, setBumps] = useState<readonly Bump[]>([]);
  const last = useRef({ value, id: 0 });
  const timers = useRef(new Set<ReturnType<typeof setTimeout>>());

  useEffect(() => {
    const delta = value - last.current.value;
    last.current.value = value;
    if (!(delta > 0) || isPageHidden()) return;
    const bump = { id: ++last.current.id, delta };
    setBumps(known => [...known.slice(1 - mostBumps), bump]);
    const timer = setTimeout(() => {
      timers.current.delete(timer);
      setBumps(known => known.filter(each => each !== bump));
    }, followerBumpMs);
    timers.current.add(timer);
  }, [value]);

  useEffect(() => {
    const started = timers.current;
    return () => {
      for (const timer of started) clearTimeout(timer);
    };
  }, []);
  return bumps;
}
