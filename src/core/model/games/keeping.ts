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

const isCollection = (value: object): boolean =>
  value instanceof Map ||
  value instanceof Set ||
  typeof (value as { toJSON?: unknown }).toJSON === 'function';

const isPlain = (value: unknown): boolean =>
  typeof value !== 'object' ||
  value === null ||
  plain.has(value) ||
  (!isCollection(value) && Object.values(value).every(isPlain));

/**
 * A record as JSON, which knows neither `Map`s nor `Set`s. They grow with the audience, so what is in them is taken for
 * plain without a look. What has a `toJSON` of its own may answer one of them.
 */
export function pack(value: unknown): unknown {
  if (typeof value !== 'object' || value === null) return value;
  if (value instanceof Map) return { $map: [...value] };
  if (value instanceof Set) return { $set: [...value] };
  if (isCollection(value)) return pack((value as { toJSON(): unknown }).toJSON());
  if (!isPlain(value)) return mapped(value, pack);
  plain.add(value);
  return value;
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
  if ('$map' in value) return new Map(value.$map as [unknown, unknown][]);
  if ('$set' in value) return new Set(value.$set as unknown[]);
  return mapped(value, unpack);
}

/** The same with other fields or items. */
const mapped = (value: object, change: (item: unknown) => unknown): object =>
  Array.isArray(value)
    ? value.map(item => change(item))
    : Object.fromEntries(Object.entries(value).map(([name, field]) => [name, change(field)]));
