import { useEffect, useRef, useState } from 'react';
import { useStillAt } from '@/core/motion';
import { isPageHidden } from '@/core/pageHidden';
import { countedAt } from './rules';

const stepMs = 50;
const firstAfterMs = 120;

/** Counts to a number, and from wherever it is to the next one. */
export function useRiseCount(from: number, to: number, durationMs: number): number {
  const [value, setValue] = useState(from);
  const shown = useRef(from);
  const isStill = useStillAt() !== null;
  useEffect(() => {
    if (isStill) return;
    const start = shown.current;
    const show = (next: number) => {
      shown.current = next;
      setValue(next);
    };
    let steps = 0;
    let timer = setTimeout(
      function step() {
        steps++;
        const fraction = isPageHidden() ? 1 : (steps * stepMs) / durationMs;
        show(countedAt(start, to, fraction));
        if (fraction < 1) timer = setTimeout(step, stepMs);
      },
      isPageHidden() ? 0 : firstAfterMs,
    );
    return () => clearTimeout(timer);
  }, [to, durationMs, isStill]);
  return isStill ? to : value;
}
