import { useEffect, useState } from 'react';
import { useStillAt } from '@/core/time/motion';

/** Counts from one number to another in at most 24 steps that grow smaller towards the end. A still shows the end. */
export function useCountUp(from: number, to: number, durationMs: number, delayMs = 0): number {
  const [value, setValue] = useState(from);
  const isStill = useStillAt() !== null;
  useEffect(() => {
    if (isStill) return;
    setValue(from);
    if (from === to) return;
    const steps = Math.min(24, Math.max(1, Math.abs(to - from)));
    let step = 0;
    let ticking: ReturnType<typeof setInterval> | undefined;
    const waiting = setTimeout(() => {
      ticking = setInterval(() => {
        step++;
        // The number of steps is a fraction when the distance is one, and the end must still be met exactly.
        const left = Math.max(0, 1 - step / steps);
        setValue(left === 0 ? to : Math.round(from + (to - from) * (1 - left ** 2)));
        if (left === 0) clearInterval(ticking);
      }, durationMs / steps);
    }, delayMs);
    return () => {
      clearTimeout(waiting);
      clearInterval(ticking);
    };
  }, [from, to, durationMs, delayMs, isStill]);
  return isStill ? to : value;
}
