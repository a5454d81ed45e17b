import { useLayoutEffect, useState } from 'react';
import { isAway } from './desktop';
import { useStillAt } from './motion';
import { isPageHidden, watchPageHidden } from './pageHidden';

/** The current time, read again every `interval` milliseconds while `active` and while somebody can see the page. */
export function useNow(active: boolean, interval = 250): number {
  const [now, setNow] = useState(Date.now);
  const stillAt = useStillAt();
  const runs = active && stillAt === null;

  // Before the first paint: a clock that starts would show the time at which it last stood still.
  useLayoutEffect(() => {
    if (!runs) return;
    setNow(Date.now());
    const read = () => {
      if (!isPageHidden() && !isAway()) setNow(Date.now());
    };
    const timer = setInterval(read, interval);
    const unwatch = watchPageHidden(read);
    return () => {
      clearInterval(timer);
      unwatch();
    };
  }, [runs, interval]);

  return stillAt ?? now;
}
