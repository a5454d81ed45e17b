import { useEffect, useEffectEvent, useRef } from 'react';

interface Entry {
  id: number;
}

const newestId = (entries: readonly Entry[]): number =>
  entries.reduce((newest, { id }) => Math.max(newest, id), 0);

/**
 * Hands over each entry that comes while the view is there, the oldest first; for alerts, chat lines and other lists
 * whose ids rise with every entry.
 */
export function useNewEntries<Item extends Entry>(
  entries: readonly Item[],
  onEntry: (entry: Item) => void,
): void {
  const seen = useRef<number>(null);
  seen.current ??= newestId(entries);
  const tell = useEffectEvent(onEntry);
  useEffect(() => {
    const known = seen.current ?? 0;
    const fresh = entries.filter(({ id }) => id > known).sort((one, other) => one.id - other.id);
    seen.current = Math.max(known, newestId(entries));
    for (const entry of fresh) tell(entry);
  }, [entries]);
}
