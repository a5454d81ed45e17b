import { useReached } from '@/overlay/time/useReached';

const joyMs = 8000;

/** Whether something has only just happened: an overlay that is opened later has nothing to celebrate any more. */
export function useIsFresh(at: number): boolean {
  const isOver = useReached(at > 0 ? at + joyMs : 0);
  return at > 0 && !isOver;
}
