/**
 * The new value with every part that is equal to its predecessor replaced by that very object. The host sends
 * whole records, and views are drawn again when something they read is another object: this leaves real changes
 * only. Both values come from JSON. Records whose fields stand in another order count as changed: forms compare by
 * the text whether what they sent has been stored.
 */
export function stabilize<T>(previous: unknown, next: T): T {
  if (Object.is(previous, next) || !isBranch(previous) || !isBranch(next)) return next;
  if (Array.isArray(previous) !== Array.isArray(next)) return next;
  const keys = Object.keys(next);
  const oldKeys = Object.keys(previous);
  let equal = keys.length === oldKeys.length;
  const kept = (Array.isArray(next) ? [] : {}) as Record<string, unknown>;
  for (const [index, key] of keys.entries()) {
    kept[key] = stabilize(predecessorOf(next[key], previous, key), next[key]);
    equal &&= key === oldKeys[index] && Object.is(kept[key], previous[key]);
  }
  return (equal ? previous : kept) as T;
}

/** In a list a record keeps its id when others come or go before it. */
function predecessorOf(value: unknown, previous: Record<string, unknown>, key: string): unknown {
  const old = previous[key];
  if (!Array.isArray(previous) || !isBranch(value) || value.id === undefined) return old;
  const isSame = (item: unknown) => isBranch(item) && item.id === value.id;
  return isSame(old) ? old : previous.find(isSame);
}

const isBranch = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;
