import { useCallback, useLayoutEffect, useRef, useState } from 'react';
import { useAnimatedNumber } from '@/core/time/useAnimatedNumber';

const knockEveryMs = 110;
/** What changes more often, such as a demo, moves by itself; a motion that begins anew each time would never get on. */
const quickMs = 100;

/** A count that moves to its newest value, up and down. `knock` grows when it falls, but not with every single like. */
export function useAnimatedCount(value: number): { shown: number; knock: number } {
  const changedAt = useRef(Number.NEGATIVE_INFINITY);
  const jumps = useCallback((from: number, to: number) => {
    const now = performance.now();
    const isQuick = now - changedAt.current < quickMs;
    changedAt.current = now;
    return isQuick || Math.abs(to - from) < 1;
  }, []);
  const shown = useAnimatedNumber(value, jumps);

  const [knock, setKnock] = useState(0);
  const last = useRef({ value, knockedAt: Number.NEGATIVE_INFINITY });
  useLayoutEffect(() => {
    const { value: before, knockedAt } = last.current;
    last.current.value = value;
    const now = performance.now();
    if (value >= before || now - knockedAt <= knockEveryMs) return;
    last.current.knockedAt = now;
    setKnock(count => count + 1);
  }, [value]);
  return { shown, knock };
}
