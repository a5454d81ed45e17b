import { isRecord } from './parseRecord';

/**
 * What a streamer has edited, put into what is stored by now: `base` is the version that the edit began with, `mine`
 * the one that it ended with, and `theirs` the newest. Whatever the edit left alone stays as it is in `theirs`; what
 * both have changed is as in `mine`.
 *
 * Records are merged field by field, and lists of records with an `id` record by record: of two additions both stay,
 * a record that either side deleted is gone, and a new order holds. Any other list is one value. Parts that don't
 * change keep their identity.
 */
export const mergeEdits = <Value>(base: Value, mine: Value, theirs: Value): Value =>
  merged(base, mine, theirs) as Value;

/**
 * An edit that is known by its two versions, as a change for whatever is stored when it is saved. They may be of some
 * fields alone, such as the widgets of a profile. Undoing one is the same the other way round:
 * `changeBetween(after, before)`.
 */
export const changeBetween =
  <Part>(before: Part, after: Part) =>
  <Whole extends Part>(current: Whole): Whole =>
    mergeEdits<Part>(before, after, current) as Whole;

/** Whether both say the same as JSON; the order of their fields says nothing. */
export function isSameJson(one: unknown, other: unknown): boolean {
  if (one === other) return true;
  if (Array.isArray(one)) {
    if (!Array.isArray(other) || one.length !== other.length) return false;
    return one.every((item, index) => isSameJson(item, other[index]));
  }
  if (!isRecord(one) || !isRecord(other)) return false;
  const written = (record: Fields) => Object.keys(record).filter(key => record[key] !== undefined);
  const keys = written(one);
  return keys.length === written(other).length && keys.every(key => isSameJson(one[key], own(other, key)));
}

type Fields = Record<string, unknown>;
type Item = { id: string };

function merged(base: unknown, mine: unknown, theirs: unknown): unknown {
  if (isSameJson(mine, theirs) || isSameJson(base, mine)) return theirs;
  if (isSameJson(base, theirs)) return mine;
  if (isRecord(mine) && isRecord(theirs)) return mergeRecords(isRecord(base) ? base : {}, mine, theirs);
  const lists = [base ?? [], mine, theirs].map(itemsById);
  if (lists.every(list => list !== null)) return mergeLists(...(lists as [Items, Items, Items]));
  return mine;
}

function mergeRecords(base: Fields, mine: Fields, theirs: Fields): Fields {
  const keys = [...new Set([...Object.keys(theirs), ...Object.keys(mine)])];
  const fields = keys.map(key => [key, merged(own(base, key), own(mine, key), own(theirs, key))] as const);
  return Object.fromEntries(fields.filter(([, value]) => value !== undefined));
}

type Items = ReadonlyMap<string, Item>;

/** Null where the list isn't one of records that can be told apart. */
function itemsById(list: unknown): Items | null {
  if (!Array.isArray(list)) return null;
  const items = new Map<string, Item>();
  for (const item of list) {
    if (!isRecord(item) || typeof item.id !== 'string' || items.has(item.id)) return null;
    items.set(item.id, item as Item);
  }
  return items;
}

function mergeLists(base: Items, mine: Items, theirs: Items): Item[] {
  const stays = (id: string) => !base.has(id) || (mine.has(id) && theirs.has(id));
  const [lead, other] = isReordered(base, mine) ? [mine, theirs] : [theirs, mine];
  const order = [...lead.keys()].filter(stays);
  addMissing(order, [...other.keys()].filter(stays), id => !base.has(id));
  return order.map(id => {
    const [own, stored] = [mine.get(id), theirs.get(id)];
    return own && stored ? (merged(base.get(id), own, stored) as Item) : (own ?? stored)!;
  });
}

function isReordered(base: Items, mine: Items): boolean {
  const kept = [...mine.keys()].filter(id => base.has(id));
  const before = [...base.keys()].filter(id => mine.has(id));
  return kept.some((id, index) => id !== before[index]);
}

/** Puts what only `from` has behind its neighbour there, and behind what the other side has added at that place. */
function addMissing(order: string[], from: readonly string[], isNew: (id: string) => boolean): void {
  const known = new Set(order);
  const inBoth = from.some(id => known.has(id));
  let place = inBoth ? 0 : order.length;
  for (const id of from) {
    if (known.has(id)) {
      place = order.indexOf(id) + 1;
      while (place < order.length && isNew(order[place]!)) place++;
    } else {
      order.splice(place++, 0, id);
    }
  }
}

const own = (record: Fields, key: string): unknown => (Object.hasOwn(record, key) ? record[key] : undefined);
