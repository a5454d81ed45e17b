import { useMemo, useRef } from 'react';
import { stabilize } from '@/core/live/stabilize';

/** The latest value, whose parts keep their identity from one to the next. */
export function useStable<T>(value: T): T {
  const last = useRef<T>(value);
  return useMemo(() => {
    last.current = stabilize(last.current, value);
    return last.current;
  }, [value]);
}
