import { useTicker } from '@/core/time/useTicker';

/**
 * The milliseconds left until a time, 0 without one. It ticks only while it `runs`; else it says what is left at
 * `stillAt`, or at the moment it is drawn.
 */
export function useCountdown(endsAt: number, runs: boolean, stillAt = Date.now()): number {
  const ticked = useTicker(runs, endsAt);
  return endsAt > 0 ? Math.max(0, endsAt - (runs ? ticked : stillAt)) : 0;
}
