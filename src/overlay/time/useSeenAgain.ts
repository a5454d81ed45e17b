import { useEffect, useEffectEvent } from 'react';
import { isPageHidden, watchPageHidden } from '@/core/pageHidden';

const forgottenAfterMs = 10_000;

/**
 * Calls back when the page is seen again after a while. What still waits to be shown by then is old news, and there may be
 * much of it: browsers let the timers of a hidden page run once a minute.
 */
export function whenSeenAgain(forget: () => void): () => void {
  let hiddenAt = performance.now();
  return watchPageHidden(() => {
    if (isPageHidden()) hiddenAt = performance.now();
    else if (performance.now() - hiddenAt > forgottenAfterMs) forget();
  });
}

export function useSeenAgain(forget: () => void): void {
  const call = useEffectEvent(forget);
  useEffect(() => whenSeenAgain(() => call()), []);
}
