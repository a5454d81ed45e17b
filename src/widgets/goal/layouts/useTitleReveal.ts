import { type RefObject, useEffect, useState } from 'react';
import { isPaused, watchPaused } from '@/core/frameLoop';

const firstAfterMs = 800;

/** Opens now and then for a while, but never in a still picture; `every` and `open` are in seconds. */
export function useTitleReveal(
  element: RefObject<Element | null>,
  active: boolean,
  every: number,
  open: number,
): boolean {
  const [shown, setShown] = useState(false);
  useEffect(() => {
    const meter = element.current;
    if (!active || !meter) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    function reveal() {
      // One second at least it is closed, or it would not be seen to come again.
      const openMs = 1000 * Math.min(open, every - 1);
      setShown(true);
      timer = setTimeout(() => {
        setShown(false);
        timer = setTimeout(reveal, 1000 * every - openMs);
      }, openMs);
    }
    function begin(paused: boolean) {
      clearTimeout(timer);
      setShown(false);
      if (!paused) timer = setTimeout(reveal, firstAfterMs);
    }
    begin(isPaused(meter));
    const unwatch = watchPaused(meter, begin);
    return () => {
      unwatch();
      begin(true);
    };
  }, [element, active, every, open]);
  return shown;
}
