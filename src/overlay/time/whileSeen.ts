import { isPageHidden, watchPageHidden } from '@/core/time/pageHidden';

/** Starts something now and whenever the page is shown again, and ends it whenever nobody can see the page. */
export function whileSeen(start: () => () => void): () => void {
  let end: (() => void) | undefined;
  const follow = () => {
    end?.();
    end = isPageHidden() ? undefined : start();
  };
  follow();
  const unwatch = watchPageHidden(follow);
  return () => {
    unwatch();
    end?.();
  };
}
