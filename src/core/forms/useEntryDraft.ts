import { useDeferredValue, useState } from 'react';
import type { EntryList } from './entryList';
import { type Draft, useDraft } from './useDraft';

/** An entry that an editor is opened with. */
export interface OpenEntry<Item> {
  /** The stored one, or a new one as it begins. */
  entry: Item;
  /** The id of the entry that this is a copy of: it will stand behind it. */
  after?: string;
  /** Changes from before, which weren't saved. */
  unsaved?: Partial<Item>;
  /** Where the changes are kept; `useOpenEntry` sees to it. */
  keepAs?: string;
}

export interface EntryDraft<Item extends object> extends Draft<Item> {
  /** It isn't in the list, or no longer: there is something to save even without changes. */
  isNew: boolean;
}

/**
 * The draft of one entry, for its editor. It lies over the newest stored one: a switch in the list, or what the host
 * fills in, shows in the editor and isn't undone by its save. Make the editor anew for each entry, with its id as `key`.
 */
export function useEntryDraft<Item extends { id: string }>(
  entries: EntryList<Item>,
  list: readonly Item[],
  { entry, after, unsaved, keepAs }: OpenEntry<Item>,
): EntryDraft<Item> {
  const stored = list.find(({ id }) => id === entry.id);
  /** What to show should the entry be deleted elsewhere. */
  const [last, setLast] = useState(entry);
  const draft = useDraft<Item>(
    stored ?? last,
    (record, change) =>
      entries.save(newest => {
        const current = newest.find(({ id }) => id === entry.id);
        return entries.put(newest, current ? change(current) : record, after);
      }),
    { unsaved, keepAs },
  );
  const [isNew, setIsNew] = useState(!stored);
  // During a save the list may show what the host refuses yet.
  if (!draft.busy) {
    if (stored && stored !== last) setLast(stored);
    if (isNew === Boolean(stored)) setIsNew(!stored);
  }
  return {
    ...draft,
    // A moment later, so that an editor that closes by its save does so as that of a new entry.
    isNew: useDeferredValue(isNew),
    save: options => draft.save({ failure: entries.failure, ...options }),
  };
}
