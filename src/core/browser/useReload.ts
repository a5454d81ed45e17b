import { useEffect } from 'react';
import { isAway } from '../desktop/desktop';

/** Loads at once, again for every other `load`, and from time to time while somebody can see the page. */
export function useReload(load: () => Promise<void>, everyMs: number, active = true): void {
  useEffect(() => {
    if (!active) return;
    void load();
    const timer = setInterval(() => {
      if (!isAway()) void load();
    }, everyMs);
    return () => clearInterval(timer);
  }, [load, everyMs, active]);
}
