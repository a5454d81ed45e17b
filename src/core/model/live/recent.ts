export interface Recency {
  /** At most so many. */
  most: number;
  /** None that is older. */
  ms: number;
}

/**
 * What has just happened, the newest last. Pages that are open have seen the rest, and later ones ignore it, while each
 * entry goes along with every message:
 *
 *     joins = recent([...joins, join], now, { most: 20, ms: 10_000 });
 */
export function recent<Item extends { at: number }>(
  items: readonly Item[],
  now: number,
  { most, ms }: Recency,
): readonly Item[] {
  const oldest = Math.max(0, items.length - most);
  const first = items.findIndex((item, index) => index >= oldest && now - item.at < ms);
  if (first === 0) return items;
  return first < 0 ? [] : items.slice(first);
}
