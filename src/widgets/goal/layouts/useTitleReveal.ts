import { useState } from 'react';
import { useReached } from '@/overlay/time/useReached';
import { useRepeat } from '@/overlay/time/useRepeat';

/** Opens now and then for a while, but never in a still picture; `every` and `open` are in seconds. */
export function useTitleReveal(active: boolean, every: number, open: number): boolean {
  const [closesAt, setClosesAt] = useState(0);
  // One second at least it is closed, or it would not be seen to come again.
  const openMs = 1000 * Math.min(open, every - 1);
  useRepeat(() => setClosesAt(Date.now() + openMs), 1000 * every, { active, firstMs: 800 });
  const isClosed = useReached(closesAt);
  return active && closesAt > 0 && !isClosed;
}
