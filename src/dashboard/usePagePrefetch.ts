import { useEffect } from 'react';
import { loadPage, loadSupport, pageToFetch } from './pages/pageCode';

const longestWaitMs = 4000;
const withoutIdleMs = 1500;

/**
 * Once the first data is here and the browser has nothing better to do, the other pages are fetched: one in each such
 * moment, as all at once would hold up whatever the streamer does next.
 */
export function usePagePrefetch(ready: boolean): void {
  useEffect(() => {
    if (!ready) return;
    let stop = () => {};
    const wait = () => {
      if (typeof requestIdleCallback === 'function') {
        const idle = requestIdleCallback(fetchOne, { timeout: longestWaitMs });
        stop = () => cancelIdleCallback(idle);
      } else {
        const timer = setTimeout(fetchOne, withoutIdleMs);
        stop = () => clearTimeout(timer);
      }
    };
    let left = false;
    const fetchOne = async () => {
      const route = pageToFetch();
      if (!route) {
        // Help is looked for above all when the host is gone.
        loadSupport().catch(() => {});
        return;
      }
      // Without the host the others wouldn't come either; each is asked for again when it is opened.
      const came = await loadPage(route).then(
        () => true,
        () => false,
      );
      if (came && !left) wait();
    };
    wait();
    return () => {
      left = true;
      stop();
    };
  }, [ready]);
}
