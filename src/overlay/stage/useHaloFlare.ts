import { useEffect, useRef, useState } from 'react';
import { isPageHidden } from '@/core/time/pageHidden';

/** As long as the flare in the style sheet. */
export const haloFlareMs = 1200;

/**
 * Above 0 while a flare plays, and another number for each one. A key that changes while the page is hidden is
 * taken in silence, and so is one that changes before flares are switched on: a flare must not come late.
 */
export function useHaloFlare(key: string, enabled: boolean): number {
  const [flare, setFlare] = useState(0);
  const last = useRef(key);
  useEffect(() => {
    if (key === last.current) return;
    last.current = key;
    if (enabled && !isPageHidden()) setFlare(count => count + 1);
  }, [key, enabled]);

  useEffect(() => {
    if (flare === 0) return;
    const timer = setTimeout(() => setFlare(0), haloFlareMs);
    return () => clearTimeout(timer);
  }, [flare]);
  return flare;
}
