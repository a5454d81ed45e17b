import { useEffect, useEffectEvent, useRef } from 'react';

type Epoch = string | number | null | undefined;

interface Options {
  /**
   * For lists that the host begins anew: ids rise within an epoch, and another one makes every entry new. Null while
   * the list hasn't come.
   */
  epoch?: Epoch;
}

/**
 * Hands over each entry that comes to a list while the view is there, the oldest first. What is there when the view
 * appears is old news. For alerts, chat lines and all lists whose ids rise with every entry, in whichever order they
 * stand.
 */
export function useNewEntries<Entry extends { id: number }>(
  list: readonly Entry[] | null | undefined,
  onEntry: (entry: Entry) => void,
): void {
  useNewBatch(list, fresh => {
    for (const entry of fresh) onEntry(entry);
  });
}

/** The same for who wants to choose among those that have come together. */
export function useNewBatch<Entry extends { id: number }>(
  list: readonly Entry[] | null | undefined,
  onNew: (fresh: Entry[]) => void,
  { epoch }: Options = {},
): void {
  const seen = useRef<{ epoch: Epoch; id: number }>({ epoch: null, id: 0 });
  const tell = useEffectEvent(onNew);

  useEffect(() => {
    const entries = list ?? [];
    const last = seen.current;
    const known = last.epoch === epoch ? last.id : 0;
    seen.current = { epoch, id: entries.reduce((newest, { id }) => Math.max(newest, id), known) };
    if (last.epoch === null) return;
    const fresh = entries.filter(({ id }) => id > known);
    if (fresh.length > 0) tell(fresh.sort((one, other) => one.id - other.id));
  }, [list, epoch]);
}
