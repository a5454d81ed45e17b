import { useState } from 'react';

/**
 * The record as one reader sees it: another object only when a part that it has read is another one. All games come in
 * one record, in which something changes with every like, and a wheel at rest need not be drawn for it. This way nobody
 * has to keep a list of who reads what.
 */
export function useReadParts<T extends object>(record: T): T {
  const [read] = useState(() => new Set<string | symbol>());
  const [seen, setSeen] = useState(() => ({ record, parts: noting(record, read) }));
  const isSame = (key: string | symbol) => Object.is(partOf(seen.record, key), partOf(record, key));
  // Who has read nothing yet, as a view whose code is on its way, will want to see the newest.
  if (seen.record === record || (read.size > 0 && [...read].every(isSame))) return seen.parts;
  const next = { record, parts: noting(record, read) };
  setSeen(next);
  return next.parts;
}

const partOf = (record: object, key: string | symbol): unknown => Reflect.get(record, key);

const noting = <T extends object>(record: T, read: Set<string | symbol>): T =>
  new Proxy(record, {
    get(_, key) {
      read.add(key);
      return partOf(record, key);
    },
    ownKeys() {
      const keys = Reflect.ownKeys(record);
      for (const key of keys) read.add(key);
      return keys;
    },
  });
