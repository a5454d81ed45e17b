import { useEffect, useState } from 'react';
import { useStillAt } from '@/core/time/motion';
import { whileSeen } from './whileSeen';

/** Ticks come so long after their time: those of widgets that change at the same one, a little after another. */
const lagMs = (place: number): number => 15 + 40 * (place % 10);
let places = 0;

/** The number of whole periods since 1970, so that every overlay that shows things in turn shows the same one. */
export function useTickEvery(periodMs: number, enabled: boolean): number {
  const [tick, setTick] = useState(() => Math.floor(Date.now() / periodMs));
  const [lag] = useState(() => lagMs(places++));
  const isStill = useStillAt() !== null;
  const runs = enabled && !isStill;

  useEffect(() => {
    if (!runs) return;
    return whileSeen(() => {
      let timer: ReturnType<typeof setTimeout>;
      // The next timer doesn't wait for a new tick to be drawn: a clock that is set back gives the same one again.
      const count = () => {
        const now = Date.now();
        setTick(Math.floor(now / periodMs));
        timer = setTimeout(count, periodMs - (now % periodMs) + lag);
      };
      count();
      return () => clearTimeout(timer);
    });
  }, [periodMs, runs, lag]);

  // A still is the same whenever it is made.
  return isStill ? 0 : tick;
}
