import { useCallback, useState } from 'react';
import { isRecord } from '../model/data/parseRecord';
import { keepUnsaved, readUnsaved } from '../saving/unsaved';
import type { OpenEntry } from './useEntryDraft';

/**
 * The entry in a page's editor, or null: `const [opened, open] = useOpenEntry<OpenEntry<VipEntry>>('vip')`. An editor
 * with unsaved changes is open again when the streamer comes back to the page, or has loaded it anew. Closing it with
 * `open(null)` forgets them.
 */
export function useOpenEntry<Opened extends OpenEntry<{ id: string }>>(
  name: string,
): [Opened | null, (opened: Opened | null) => void] {
  const [openAs, keepAs] = [`open ${name}`, `entry ${name}`];
  const [opened, setOpened] = useState<Opened | null>(() => {
    const kept = readUnsaved(openAs);
    const isWhole = isRecord(kept) && isRecord(kept.entry) && typeof kept.entry.id === 'string';
    return isWhole && readUnsaved(keepAs) !== undefined ? (kept as unknown as Opened) : null;
  });
  const open = useCallback(
    (next: Opened | null) => {
      const kept = next && { ...next, keepAs };
      keepUnsaved(keepAs, undefined);
      keepUnsaved(openAs, kept ?? undefined);
      setOpened(kept);
    },
    [openAs, keepAs],
  );
  return [opened, open];
}
