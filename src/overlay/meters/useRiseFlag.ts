import { useLayoutEffect, useRef, useState } from 'react';

/** On for this long after the value rises, and again from the start when it rises once more meanwhile. */
export function useRiseFlag(value: number, ms: number): boolean {
  const [on, setOn] = useState(false);
  const last = useRef(value);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useLayoutEffect(() => {
    const risen = value > last.current;
    last.current = value;
    if (!risen) return;
    setOn(true);
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setOn(false), ms);
  }, [value, ms]);
  useLayoutEffect(() => () => clearTimeout(timer.current), []);
  return on;
}
