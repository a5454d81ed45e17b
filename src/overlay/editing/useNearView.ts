import { type RefObject, useEffect, useState } from 'react';

const margin = '120px';

/** Whether the element has ever come near what can be seen. Without an observer to tell, it counts as near. */
export function useNearView(element: RefObject<Element | null>): boolean {
  const [near, setNear] = useState(() => !('IntersectionObserver' in window));
  useEffect(() => {
    if (near || !element.current) return;
    // The second margin is for panels that scroll by themselves.
    const options = { rootMargin: margin, scrollMargin: margin };
    const observer = new IntersectionObserver(entries => {
      if (entries.some(({ isIntersecting }) => isIntersecting)) setNear(true);
    }, options);
    observer.observe(element.current);
    return () => observer.disconnect();
  }, [element, near]);
  return near;
}
