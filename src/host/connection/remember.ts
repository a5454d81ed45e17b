/** Answers whether a name comes for the first time, among the latest ones. */
export function remember(most: number): (name: string) => boolean {
  const known = new Set<string>();
  return name => {
    if (known.has(name)) return false;
    known.add(name);
    if (known.size > most) known.delete(known.values().next().value!);
    return true;
  };
}
