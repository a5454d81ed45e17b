import { type RefObject, useEffect, useState } from 'react';

const seen = new WeakSet<Element>();
const waiting = new Map<Element, () => void>();
let observer: IntersectionObserver | undefined;

function watch(element: Element, onSeen: () => void): () => void {
  if (typeof IntersectionObserver === 'undefined') seen.add(element);
  if (seen.has(element)) {
    onSeen();
    return () => {};
  }
  const margin = '300px';
  // `scrollMargin` is the same for lists that scroll inside the page; browsers without it begin a little later there.
  const options = { rootMargin: margin, scrollMargin: margin };
  observer ??= new IntersectionObserver(entries => {
    for (const { isIntersecting, target } of entries) {
      if (!isIntersecting) continue;
      seen.add(target);
      waiting.get(target)?.();
      leave(target);
    }
  }, options);
  waiting.set(element, onSeen);
  observer.observe(element);
  return () => leave(element);
}

function leave(element: Element): void {
  waiting.delete(element);
  observer?.unobserve(element);
}

/** False until the element has come near the visible area once, then true for good. */
export function useSeenOnce(element: RefObject<Element | null>): boolean {
  const [isSeen, setSeen] = useState(false);
  useEffect(() => (element.current ? watch(element.current, () => setSeen(true)) : undefined), [element]);
  return isSeen;
}
