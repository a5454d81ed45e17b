import { useWakeAt } from '@/overlay/text/useWakeAt';

/** Whether a time has come; 0 never does. */
export function useReached(time: number): boolean {
  useWakeAt(now => (time > now ? time : null), [time]);
  // Not the time of the last waking, which may be long ago: what is over must not flash up.
  return time > 0 && Date.now() >= time;
}
