import { isRecord } from '@/core/model/data/parseRecord';

/**
 * Nobody has written down what an export looks like, and versions differ: names are compared without their case and
 * signs, and a number may be a text.
 */
export interface Fields {
  /** All entries, by their plain names. */
  readonly entries: ReadonlyMap<string, unknown>;
  /** The first of these that holds something. */
  any(...names: string[]): unknown;
  /** Empty when there is none. */
  text(...names: string[]): string;
  number(...names: string[]): number | null;
  flag(...names: string[]): boolean | null;
  /** A single value counts as a list of one, and a record of records as their list. */
  list(...names: string[]): unknown[];
}

const plain = (name: string): string => name.toLowerCase().replace(/[^a-z\d]/g, '');

const known = new WeakMap<object, Fields>();

export function fieldsOf(value: unknown): Fields {
  const read = isRecord(value) ? known.get(value) : undefined;
  if (read) return read;
  const fields = readFields(value);
  if (isRecord(value)) known.set(value, fields);
  return fields;
}

function readFields(value: unknown): Fields {
  const entries = new Map<string, unknown>();
  if (isRecord(value)) {
    for (const [name, entry] of Object.entries(value)) {
      if (!entries.has(plain(name))) entries.set(plain(name), opened(entry));
    }
  }
  const any = (...names: string[]): unknown => {
    for (const name of names) {
      const found = entries.get(name);
      if (found !== undefined && found !== null && found !== '') return found;
    }
    return undefined;
  };
  return {
    entries,
    any,
    text(...names) {
      const found = any(...names);
      return typeof found === 'string' || typeof found === 'number' ? String(found).trim() : '';
    },
    number(...names) {
      const found = any(...names);
      const number = typeof found === 'string' && found.trim() ? Number(found) : found;
      return typeof number === 'number' && Number.isFinite(number) ? number : null;
    },
    flag(...names) {
      const found = any(...names);
      if (found === undefined) return null;
      return found === true || found === 1 || (typeof found === 'string' && /^(true|1|yes|on)$/i.test(found));
    },
    list: (...names) => listOf(any(...names)),
  };
}

export function listOf(value: unknown): unknown[] {
  if (Array.isArray(value)) return value;
  if (value === undefined || value === null) return [];
  if (!isRecord(value)) return [value];
  const items = Object.entries(value);
  if (items.length === 0 || !items.every(([, item]) => isRecord(item))) return [value];
  return items.map(([id, item]) => ({ id, ...(item as object) }));
}

/** What a browser has kept is often a text that holds the real value. */
function opened(value: unknown): unknown {
  if (typeof value !== 'string' || !/^\s*[[{]/.test(value)) return value;
  try {
    return JSON.parse(value);
  } catch {
    return value;
  }
}

const deepest = 4;

/** Looks for a part of the export by its name, nearest to the top first. Items of lists are no places for it. */
export function findPart(
  root: unknown,
  names: readonly string[],
  fits: (value: unknown) => boolean,
): unknown {
  let level = [root];
  for (let depth = 0; depth < deepest && level.length > 0; depth++) {
    const next: unknown[] = [];
    for (const place of level) {
      const { entries } = fieldsOf(place);
      for (const name of names) if (fits(entries.get(name))) return entries.get(name);
      next.push(...[...entries.values()].filter(isRecord));
    }
    level = next;
  }
  return undefined;
}
