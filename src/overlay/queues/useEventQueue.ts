import { useCallback, useRef, useState } from 'react';
import { pushCapped } from './queue';
import { type QueuedEvent, useFront } from './useFront';
import { useNewBatch } from './useNewEntries';

interface QueueOptions {
  /** How many may be on screen and waiting. */
  cap?: number;
  /** The view's own: when the streamer stops everything, what is on screen and what waits goes. */
  stopAt: number | undefined;
}

/**
 * Plays the new entries of a growing list one at a time. Entries that are there when the widget appears are
 * old news. Ids rise within an epoch; another epoch means that the host has begun the list anew, and none that it hasn't
 * come yet. For a list without epochs, such as the alerts of the `feed`, write any text, always the same.
 * `select` gets the new entries and returns those worth playing.
 */
export function useEventQueue<T extends { id: number }, Q = T>(
  list: readonly T[] | null | undefined,
  epoch: string | number | null | undefined,
  showMs: number,
  select: (fresh: T[]) => Q[],
  { cap = 5, stopAt }: QueueOptions,
): { current: QueuedEvent<Q> | null; push: (item: Q) => void } {
  const [queue, setQueue] = useState<QueuedEvent<Q>[]>([]);
  const serial = useRef(0);

  const take = (fresh: T[]) => {
    const added = select(fresh).map(item => ({ item, serial: ++serial.current }));
    if (added.length > 0)
      setQueue(waiting => added.reduce((all, entry) => pushCapped(all, entry, cap), waiting));
  };
  useNewBatch(list, take, { epoch: epoch ?? null });
  const current = useFront(queue, setQueue, { showMs, stopAt });

  const push = useCallback(
    (item: Q) => {
      const entry = { item, serial: ++serial.current };
      setQueue(waiting => [entry, ...waiting.slice(1)].slice(0, cap));
    },
    [cap],
  );
  return { current, push };
}
