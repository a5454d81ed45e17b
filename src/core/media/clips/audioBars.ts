const bars = 14;

/** Heights in percent that look like a sound. The same seed always gives the same, so a sound is known by its picture. */
export function audioBarHeights(seed: string): number[] {
  let hash = 0;
  // By characters, each with its first unit alone; `imul` keeps the product exact.
  for (const character of seed) hash = (Math.imul(hash, 31) + character.charCodeAt(0)) >>> 0;
  return Array.from({ length: bars }, (_, bar) => {
    hash = (Math.imul(hash, 1_103_515_245) + 12_345 + bar) >>> 0;
    return 28 + (hash % 64);
  });
}
