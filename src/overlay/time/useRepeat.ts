import { useEffect, useEffectEvent } from 'react';
import { useStillAt } from '@/core/time/motion';
import { whileSeen } from './whileSeen';

interface RepeatOptions {
  active?: boolean;
  /** Before the first time. */
  firstMs?: number;
  /** Before the next time once the page is shown again, where it isn't as long as at first. */
  againMs?: number;
}

/**
 * Calls back again and again, for what a widget does by itself now and then. It rests with the stage: never in a still,
 * and not while nobody can see the page.
 */
export function useRepeat(
  act: () => void,
  everyMs: number,
  { active = true, firstMs = everyMs, againMs = firstMs }: RepeatOptions = {},
): void {
  const runs = useStillAt() === null && active;
  const call = useEffectEvent(act);
  useEffect(() => {
    if (!runs) return;
    let wait = firstMs;
    return whileSeen(() => {
      let timer = setTimeout(function next() {
        timer = setTimeout(next, everyMs);
        call();
      }, wait);
      wait = againMs;
      return () => clearTimeout(timer);
    });
  }, [runs, everyMs, firstMs, againMs]);
}
