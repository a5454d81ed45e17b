import { useStillAt } from '@/core/time/motion';
import { useWakeAt } from './useWakeAt';

/** Whether a time has come; 0 never does. */
export function useReached(time: number): boolean {
  const stillAt = useStillAt();
  useWakeAt(now => (time > now ? time : null), [time]);
  // Not the time of the last waking, which may be long ago: what is over must not flash up.
  return time > 0 && (stillAt ?? Date.now()) >= time;
}
