import { useMemo, useRef } from 'react';

/**
 * The new value with every part that is equal to its predecessor replaced by that very object. The host sends
 * whole records, and views are drawn again when something they read is another object: this leaves real changes
 * only. Both values come from JSON.
 */
export function stabilize<T>(previous: unknown, next: T): T {
  if (Object.is(previous, next) || !isBranch(previous) || !isBranch(next)) return next;
  if (Array.isArray(previous) !== Array.isArray(next)) return next;
  const keys = Object.keys(next);
  let equal = keys.length === Object.keys(previous).length;
  const kept = (Array.isArray(next) ? [] : {}) as Record<string, unknown>;
  for (const key of keys) {
    kept[key] = stabilize(predecessorOf(next[key], previous, key), next[key]);
    equal &&= Object.is(kept[key], previous[key]) && Object.hasOwn(previous, key);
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

/** The latest value, whose parts keep their identity from one to the next. */
export function useStable<T>(value: T): T {
  const last = useRef<T>(value);
  return useMemo(() => {
    last.current = stabilize(last.current, value);
    return last.current;
  }, [value]);
}
