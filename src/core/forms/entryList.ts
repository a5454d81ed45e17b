import type { Change } from '../saving/saveQueue';
import { type Failure, type Save, saveAndTell, type Telling } from './tellSaved';

interface Entry {
  id: string;
}

/** What can be done with a stored list. Everything starts from the newest one, so quick changes add up. */
export interface EntryList<Item extends Entry> {
  save: Save<Item[]>;
  /** Puts a new entry in its place: after another one, such as the one that it is a copy of, else where new ones go. */
  add: (entry: Item, telling?: Telling & { after?: string }) => Promise<boolean>;
  /** Changes some fields of one entry or of several. */
  change: (ids: string | readonly string[], fields: Partial<Item>, telling?: Telling) => Promise<boolean>;
  /** Taken back, the entry stands again where it was. */
  remove: (id: string, telling?: Telling) => Promise<boolean>;
  /** The list with an entry in its place, or with its newer self where it stood. */
  put: (list: Item[], entry: Item, after?: string) => Item[];
  failure?: Failure;
}

interface EntryListOptions {
  /** Where new entries go. */
  newest: 'first' | 'last';
  /** What the streamer reads when a save of this list failed. */
  failure?: Failure;
}

/**
 * A list of entries that the streamer adds to, switches and deletes from, each change saved at once:
 * `entryList<VipEntry>(change => saveSection('vips', change, { atOnce: true }), { newest: 'first' })`.
 */
export function entryList<Item extends Entry>(
  save: Save<Item[]>,
  { newest, failure }: EntryListOptions,
): EntryList<Item> {
  const run = (change: Change<Item[]>, telling: Telling = {}, back?: Change<Item[]>) =>
    saveAndTell(
      save,
      change,
      { failure, ...telling, undo: telling.undo && { failure, ...telling.undo } },
      back,
    );

  const put = (list: Item[], entry: Item, after?: string): Item[] => {
    if (list.some(({ id }) => id === entry.id))
      return list.map(each => (each.id === entry.id ? entry : each));
    const source = list.findIndex(({ id }) => id === after);
    return list.toSpliced(source >= 0 ? source + 1 : newest === 'first' ? 0 : list.length, 0, entry);
  };

  return {
    save,
    failure,
    put,
    add: (entry, { after, ...telling } = {}) => run(list => put(list, entry, after), telling),

    change(ids, fields, telling) {
      const changed = new Set(typeof ids === 'string' ? [ids] : ids);
      return run(list => list.map(each => (changed.has(each.id) ? { ...each, ...fields } : each)), telling);
    },

    remove(id, telling) {
      let [entry, place]: [Item | undefined, number] = [undefined, 0];
      return run(
        list => {
          const found = list.findIndex(each => each.id === id);
          if (found < 0) return list;
          [entry, place] = [list[found], found];
          return list.toSpliced(found, 1);
        },
        telling,
        list => (!entry || list.some(each => each.id === id) ? list : list.toSpliced(place, 0, entry)),
      );
    },
  };
}
