import { useLayoutEffect, useRef, useState } from 'react';

/**
 * On for this long after the value rises, and again from the start when it rises once more meanwhile. `scene` names what
 * the value tells of: when that becomes something else, a higher value is no rise.
 */
export function useRiseFlag(value: number, ms: number, scene = ''): boolean {
  const [on, setOn] = useState(false);
  const last = useRef({ value, scene });
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useLayoutEffect(() => {
    const risen = value > last.current.value && scene === last.current.scene;
    last.current = { value, scene };
    if (!risen) return;
    setOn(true);
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setOn(false), ms);
  }, [value, ms, scene]);
  useLayoutEffect(() => () => clearTimeout(timer.current), []);
  return on;
}
