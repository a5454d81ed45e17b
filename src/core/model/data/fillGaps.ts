import { isRecord } from './parseRecord';

type Fields = Record<string, unknown>;

/**
 * A record from before a field existed, with that field as in `defaults`, at every depth. One that is complete stays
 * the very object that it was, order and all. Lists are left as they are: what they hold has defaults of its own.
 */
export function fillGaps(stored: unknown, defaults: unknown): unknown {
  if (!isRecord(stored) || !isRecord(defaults)) return stored;
  const lacks = Object.keys(defaults).some(key => stored[key] === undefined);
  const filled = Object.entries(defaults).flatMap(([key, value]) => {
    const old = stored[key];
    const next = old === undefined ? value : fillGaps(old, value);
    return next === old ? [] : [[key, next] as const];
  });
  if (filled.length === 0) return stored;
  return { ...(lacks ? defaults : {}), ...stored, ...Object.fromEntries(filled) };
}

/** Fills the gaps of whatever stands at one place of the stored data. */
export type Fill = (stored: unknown) => unknown;

/** `defaults` may look at the record itself; `inner` fills the lists in it, and records that needn't be there. */
export const record =
  (defaults: (stored: Fields) => object, inner: Readonly<Record<string, Fill>> = {}): Fill =>
  stored => {
    if (!isRecord(stored)) return stored;
    const whole = fillGaps(stored, defaults(stored)) as Fields;
    const changed = Object.entries(inner).flatMap(([key, fill]) => {
      const next = fill(whole[key]);
      return next === whole[key] ? [] : [[key, next] as const];
    });
    return changed.length > 0 ? { ...whole, ...Object.fromEntries(changed) } : whole;
  };

export const listOf =
  (item: Fill): Fill =>
  stored => {
    if (!Array.isArray(stored)) return stored;
    const items = stored.map(item);
    return items.some((next, index) => next !== stored[index]) ? items : stored;
  };
