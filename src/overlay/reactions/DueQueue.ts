/** Things that are to happen one after another, such as the balls of a combo. The engine's own time goes in. */
export class DueQueue<Item> {
  private line: { item: Item; at: number }[] = [];

  /** A full line lets go of what has waited longest, and the others move up. */
  constructor(private readonly most = Number.POSITIVE_INFINITY) {}

  get length(): number {
    return this.line.length;
  }

  /** The first is due together with the last one in line, or at once; the others follow `gapMs` apart. */
  add(items: readonly Item[], now: number, gapMs: number): void {
    const start = Math.max(now, this.line.at(-1)?.at ?? 0);
    this.line.push(...items.map((item, place) => ({ item, at: start + place * gapMs })));
    const surplus = this.line.length - this.most;
    if (surplus <= 0) return;
    // Each would otherwise be let go before its time comes, and in a flood nothing at all would happen.
    const earlier = this.line[surplus]!.at - this.line[0]!.at;
    this.line = this.line.slice(surplus).map(({ item, at }) => ({ item, at: at - earlier }));
  }

  /** Takes out what has come due. */
  take(now: number): Item[] {
    const later = this.line.findIndex(({ at }) => at > now);
    return this.line.splice(0, later < 0 ? this.line.length : later).map(({ item }) => item);
  }

  clear(): void {
    this.line = [];
  }
}
