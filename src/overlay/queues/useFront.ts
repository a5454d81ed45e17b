import { type Dispatch, type SetStateAction, useEffect } from 'react';
import { useSeenAgain } from '@/overlay/time/useSeenAgain';
import { useOnChange } from './useOnChange';

export interface QueuedEvent<T> {
  item: T;
  /** Differs for every entry, so that the same item queued twice plays twice. */
  serial: number;
}

interface Showing {
  showMs: number;
  stopAt: number | undefined;
}

/**
 * The first entry is on show for its time, then the next one. A stop, and a source that was hidden, take all of them away:
 * call it after what adds entries, so that they go as well.
 */
export function useFront<T>(
  queue: QueuedEvent<T>[],
  setQueue: Dispatch<SetStateAction<QueuedEvent<T>[]>>,
  { showMs, stopAt }: Showing,
): QueuedEvent<T> | null {
  useOnChange(stopAt, () => setQueue([]));
  useSeenAgain(() => setQueue([]));

  const front = queue[0] ?? null;
  useEffect(() => {
    if (!front) return;
    const timer = setTimeout(
      () => setQueue(waiting => (waiting[0] === front ? waiting.slice(1) : waiting)),
      showMs,
    );
    return () => clearTimeout(timer);
  }, [front, showMs, setQueue]);
  return front;
}
