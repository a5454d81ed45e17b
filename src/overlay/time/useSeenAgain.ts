import { useEffect, useEffectEvent } from 'react';
import { isPageHidden, watchPageHidden } from '@/core/time/pageHidden';

export const forgottenAfterMs = 10_000;

/**
 * Calls back when the page is seen again after a while. What still waits to be shown by then is old news, and there may be
 * much of it: browsers let the timers of a hidden page run once a minute. Tells for how long nobody has seen it.
 */
export function whenSeenAgain(forget: (hiddenMs: number) => void): () => void {
  let hiddenAt = performance.now();
  return watchPageHidden(() => {
    const now = performance.now();
    if (isPageHidden()) hiddenAt = now;
    else if (now - hiddenAt > forgottenAfterMs) forget(now - hiddenAt);
  });
}

export function useSeenAgain(forget: () => void): void {
  const call = useEffectEvent(forget);
  useEffect(() => whenSeenAgain(() => call()), []);
}
