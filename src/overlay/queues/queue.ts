/**
 * Queues of things to show, one at a time: the first entry is on screen, the others wait in order. An operation
 * that changes nothing returns the very queue it was given, so that nothing is drawn again.
 */

/** Adds an item. A full queue keeps what is on screen and the newest, and lets the oldest waiting one go. */
export function pushCapped<T>(queue: T[], item: T, cap: number): T[] {
  if (queue.length < cap) return [...queue, item];
  const [head] = queue;
  if (cap <= 1 || head === undefined) return queue;
  // A cut from -0 would keep everything.
  const waiting = cap > 2 ? queue.slice(1).slice(-(cap - 2)) : [];
  return [head, ...waiting, item];
}

/** Takes the entry off the screen, unless another one has taken its place meanwhile. */
export function dropHead<T extends { id: unknown }>(queue: T[], id: T['id']): T[] {
  return queue[0]?.id === id ? queue.slice(1) : queue;
}

/** Queues by screen number. */
export type ScreenQueues<T> = Record<number, T[]>;

export function pruneScreens<T>(queues: ScreenQueues<T>, keep: ReadonlySet<number>): ScreenQueues<T> {
  const numbers = Object.keys(queues).map(Number);
  if (numbers.every(number => keep.has(number))) return queues;
  return Object.fromEntries(
    numbers.filter(number => keep.has(number) && queues[number]).map(number => [number, queues[number]!]),
  );
}
