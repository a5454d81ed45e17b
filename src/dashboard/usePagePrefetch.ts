import { useEffect } from 'react';
import { loadAllPages } from './pages/pageCode';

const longestWaitMs = 4000;
const withoutIdleMs = 1500;

/** Once the first data is here and the browser has nothing better to do, the other pages are fetched. */
export function usePagePrefetch(ready: boolean): void {
  useEffect(() => {
    if (!ready) return;
    if (typeof requestIdleCallback === 'function') {
      const idle = requestIdleCallback(loadAllPages, { timeout: longestWaitMs });
      return () => cancelIdleCallback(idle);
    }
    const timer = setTimeout(loadAllPages, withoutIdleMs);
    return () => clearTimeout(timer);
  }, [ready]);
}
