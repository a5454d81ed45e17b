import { useNow } from '@/core/time/useNow';

const demoMs = 12_000;
const stepMs = 250;

/** How long the demo that was asked for has been playing; null when none plays. */
export function useDemoClock(demoAt: number | undefined): number | null {
  const plays = demoAt !== undefined && Date.now() - demoAt < demoMs;
  const now = useNow(plays, stepMs);
  return plays ? Math.max(0, now - demoAt) : null;
}
