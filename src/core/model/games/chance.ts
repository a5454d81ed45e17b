/** Draws of every kind, from the chance that a turn brings along. */
type Chance = { random(): number };

export const pickOne = <Item>(items: readonly Item[], { random }: Chance): Item | undefined =>
  items[Math.floor(random() * items.length)];

export function shuffled<Item>(items: readonly Item[], { random }: Chance): Item[] {
  const result = [...items];
  for (let last = result.length - 1; last > 0; last--) {
    const other = Math.floor(random() * (last + 1));
    [result[last], result[other]] = [result[other]!, result[last]!];
  }
  return result;
}

/** A place in the list, by weight. When nothing weighs anything, all are alike. */
export function drawByWeight(weights: readonly number[], { random }: Chance): number {
  const total = weights.reduce((sum, weight) => sum + Math.max(0, weight), 0);
  if (total <= 0) return Math.floor(random() * weights.length);
  let left = random() * total;
  let drawn = 0;
  for (const [index, weight] of weights.entries()) {
    if (weight <= 0) continue;
    // The last one that weighs anything also takes what rounding may leave over.
    drawn = index;
    left -= weight;
    if (left < 0) break;
  }
  return drawn;
}

/** Chance that comes out the same for the same seed (Mulberry32), so that every page scatters things alike. */
export function seededRandom(seed: number): () => number {
  let state = seed >>> 0 || 0x9e3779b9;
  return () => {
    state = (state + 0x6d2b79f5) >>> 0;
    let mixed = Math.imul(state ^ (state >>> 15), state | 1);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61);
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
}
