import { useLayoutEffect, useState } from 'react';
import { isAway } from './desktop';

/** The current time, read again every `interval` milliseconds while `active` and while somebody can see the page. */
export function useNow(active: boolean, interval = 250): number {
  const [now, setNow] = useState(Date.now);

  // Before the first paint: a clock that starts would show the time at which it last stood still.
  useLayoutEffect(() => {
    if (!active) return;
    setNow(Date.now());
    const timer = setInterval(() => {
      if (!document.hidden && !isAway()) setNow(Date.now());
    }, interval);
    return () => clearInterval(timer);
  }, [active, interval]);

  return now;
}
