import { useEffect, useRef, useState } from 'react';
import { useStillAt } from '@/core/time/motion';
import { isPageHidden } from '@/core/time/pageHidden';
import { countedAt } from './rules';

const stepMs = 50;
const firstAfterMs = 120;

/** Counts to a number, and from wherever it is to the next one. */
export function useRiseCount(from: number, to: number, durationMs: number): number {
  const [value, setValue] = useState(from);
  const shown = useRef(from);
  const begun = useRef(false);
  const isStill = useStillAt() !== null;
  useEffect(() => {
    if (isStill) return;
    const show = (next: number) => {
      shown.current = next;
      setValue(next);
    };
    // The viewer's new balance may come a moment later than the bubble.
    if (!begun.current) show(from);
    const start = shown.current;
    // Not by its steps: where the computer is busy, they come late, and the bubble would leave with "+0".
    const startsAt = performance.now() + firstAfterMs - stepMs;
    let timer = setTimeout(
      function step() {
        begun.current = true;
        const fraction = isPageHidden() ? 1 : (performance.now() - startsAt) / durationMs;
        show(countedAt(start, to, fraction));
        if (fraction < 1) timer = setTimeout(step, stepMs);
      },
      isPageHidden() ? 0 : firstAfterMs,
    );
    return () => clearTimeout(timer);
  }, [from, to, durationMs, isStill]);
  return isStill ? to : value;
}
