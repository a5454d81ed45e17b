import { useCallback, useEffect, useRef, useState } from 'react';
import { pushCapped } from './queue';

export interface QueuedEvent<T> {
  item: T;
  /** Differs for every entry, so that the same item queued twice plays twice. */
  serial: number;
}

type Epoch = string | number | null | undefined;

/**
 * Plays the new entries of a growing list one at a time. Entries that are there when the widget appears are
 * old news. Ids rise within an epoch; another epoch means that the host has begun the list anew.
 * `select` gets the new entries and returns those worth playing.
 */
export function useEventQueue<T extends { id: number }, Q = T>(
  list: readonly T[] | null | undefined,
  epoch: Epoch,
  showMs: number,
  select: (fresh: T[]) => Q[],
  cap = 5,
): { current: QueuedEvent<Q> | null; push: (item: Q) => void } {
  const [queue, setQueue] = useState<QueuedEvent<Q>[]>([]);
  const seen = useRef<{ epoch: Epoch; id: number }>({ epoch: undefined, id: 0 });
  const serial = useRef(0);
  const latestSelect = useRef(select);
  useEffect(() => {
    latestSelect.current = select;
  });

  useEffect(() => {
    const entries = list ?? [];
    const highest = entries.reduce((id, entry) => Math.max(id, entry.id), 0);
    const { epoch: lastEpoch, id: lastId } = seen.current;
    const known = lastEpoch === epoch ? lastId : 0;
    seen.current = { epoch, id: Math.max(highest, known) };
    if (lastEpoch === undefined || lastEpoch === null) return;
    const fresh = entries.filter(entry => entry.id > known);
    if (fresh.length === 0) return;
    const added = latestSelect.current(fresh).map(item => ({ item, serial: ++serial.current }));
    if (added.length > 0)
      setQueue(waiting => added.reduce((all, entry) => pushCapped(all, entry, cap), waiting));
  }, [list, epoch, cap]);

  const current = queue[0] ?? null;
  useEffect(() => {
    if (!current) return;
    const timer = setTimeout(
      () => setQueue(waiting => (waiting[0] === current ? waiting.slice(1) : waiting)),
      showMs,
    );
    return () => clearTimeout(timer);
  }, [current, showMs]);

  const push = useCallback(
    (item: Q) => {
      const entry = { item, serial: ++serial.current };
      setQueue(waiting => [entry, ...waiting.slice(1)].slice(0, cap));
    },
    [cap],
  );
  return { current, push };
}
