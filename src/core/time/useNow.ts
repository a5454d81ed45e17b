import { useLayoutEffect, useState } from 'react';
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
    let timer: ReturnType<typeof setInterval> | undefined;
    const read = () => setNow(Date.now());
    const follow = () => {
      clearInterval(timer);
      if (isPageHidden()) return;
      read();
      timer = setInterval(read, interval);
    };
    follow();
    const unwatch = watchPageHidden(follow);
    return () => {
      clearInterval(timer);
      unwatch();
    };
  }, [runs, interval]);

  return stillAt ?? now;
}
