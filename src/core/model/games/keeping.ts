import type { GameEngine } from './gameEngine';

/** After so long without anything happening in it, a round belongs to another evening. */
export const eveningMs = 6 * 60 * 60 * 1000;
const justOverMs = 10 * 60 * 1000;

/** Whether what has ended then is still fresh enough to be celebrated. */
export const isJustOver = (endedAt: number, now: number): boolean => now - endedAt <= justOverMs;

export const isOfThisEvening = (playedAt: number, now: number): boolean => now - playedAt <= eveningMs;

/**
 * Whether a round goes on where the host was away for a while: on the same evening, and unless it was over, or time has
 * ended it, well before. What viewers have paid for isn't lost even then.
 */
export function comesBack<Game>(
  { isOver, isPaid, due }: GameEngine<Game>,
  game: Game,
  playedAt: number,
  now: number,
): boolean {
  if (!isOfThisEvening(playedAt, now)) return false;
  const endedAt = isOver?.(game) ? playedAt : (due?.(game) ?? now);
  return isPaid?.(game) || isJustOver(endedAt, now);
}

/** Some fields of a game's record, by their names. */
export const fieldsOf = (game: unknown, names: readonly PropertyKey[] = []): Record<PropertyKey, unknown> =>
  Object.fromEntries(names.map(name => [name, (game as Record<PropertyKey, unknown>)[name]]));

/** Records are never changed in place: one that has shown to be plain JSON stays so. */
const plain = new WeakSet<object>();

/** A record as JSON, which knows neither `Map`s nor `Set`s. What has a `toJSON` of its own may answer one of them. */
export function pack(value: unknown): unknown {
  if (typeof value !== 'object' || value === null || plain.has(value)) return value;
  if (value instanceof Map) return { $map: Array.from(value, ([key, item]) => [key, pack(item)]) };
  if (value instanceof Set) return { $set: [...value] };
  if ('toJSON' in value && typeof value.toJSON === 'function') return pack(value.toJSON());
  const packed = mapped(value, pack);
  if (packed === value) plain.add(value);
  return packed;
}

/** For the `upgrades` of a record that held its `Map`s as lists of their entries. */
export const withMaps =
  (...names: string[]) =>
  (older: Record<string, [unknown, unknown][]>): object => ({
    ...older,
    ...Object.fromEntries(names.map(name => [name, new Map(older[name])])),
  });

/** Turns it back. A record that an engine's `upgrades` have made may hold them already. */
export function unpack(value: unknown): unknown {
  if (typeof value !== 'object' || value === null || value instanceof Map || value instanceof Set)
    return value;
  if ('$map' in value) {
    const entries = value.$map as [unknown, unknown][];
    return new Map(entries.map(([key, item]) => [key, unpack(item)]));
  }
  if ('$set' in value) return new Set(value.$set as unknown[]);
  return mapped(value, unpack);
}

/** The very same list or record where nothing in it changes. */
function mapped(value: object, change: (item: unknown) => unknown): object {
  if (Array.isArray(value)) {
    const items = value.map(change);
    return items.some((item, place) => item !== value[place]) ? items : value;
  }
  const fields = Object.entries(value).map(([name, field]) => [name, field, change(field)] as const);
  return fields.some(([, field, next]) => next !== field)
    ? Object.fromEntries(fields.map(([name, , next]) => [name, next]))
    : value;
}
