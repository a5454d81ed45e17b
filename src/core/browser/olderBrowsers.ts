/**
 * OBS 28 to 30 shows overlays and docks in Chromium 103, which lacks these methods. The build lowers the language to it,
 * and leaves out what a browser brings along.
 */
const missing = {
  toSorted(this: unknown[], compare?: (one: unknown, other: unknown) => number) {
    return [...this].sort(compare);
  },
  toReversed(this: unknown[]) {
    return [...this].reverse();
  },
  toSpliced(this: unknown[], ...change: [number, number, ...unknown[]]) {
    const changed = [...this];
    changed.splice(...change);
    return changed;
  },
  with(this: unknown[], place: number, entry: unknown) {
    const changed = [...this];
    changed[place < 0 ? place + this.length : place] = entry;
    return changed;
  },
};
for (const [name, value] of Object.entries(missing)) {
  if (!(name in Array.prototype))
    Object.defineProperty(Array.prototype, name, { value, writable: true, configurable: true });
}
