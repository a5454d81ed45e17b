import { type RefObject, startTransition, useEffect, useState } from 'react';

interface NearViewOptions {
  /** How far away is still near. */
  margin?: string;
  /** It is far again when it has been scrolled away; otherwise once near is near for good. */
  leaves?: boolean;
  /**
   * For previews that somebody has just asked for. Drawn between the frames, they would wait for seconds while a crowd
   * on the stream has the page drawn anew all the time.
   */
  atOnce?: boolean;
}

/** Whether the element is near what can be seen. Without an observer to tell, it counts as near. */
export function useNearView(
  element: RefObject<Element | null>,
  { margin = '120px', leaves = false, atOnce = false }: NearViewOptions = {},
): boolean {
  const [near, setNear] = useState(() => !('IntersectionObserver' in window));
  useEffect(() => {
    if (!element.current || !('IntersectionObserver' in window)) return;
    // The second margin is for panels that scroll by themselves.
    const options = { rootMargin: margin, scrollMargin: margin };
    const observer = new IntersectionObserver(entries => {
      const isNear = entries.at(-1)!.isIntersecting;
      if (isNear && !leaves) observer.disconnect();
      if (!isNear && !leaves) return;
      // A whole row of previews comes near at once: they are drawn between the frames.
      if (atOnce) setNear(isNear);
      else startTransition(() => setNear(isNear));
    }, options);
    observer.observe(element.current);
    return () => observer.disconnect();
  }, [element, margin, leaves, atOnce]);
  return near;
}
