/** The more viewers there are, the rarer all of them are copied. */
const mostLatest = (viewers: number) => Math.max(50, 2 * Math.sqrt(viewers));

/**
 * What a game keeps of each viewer, by id. Every step leaves the old record alone, and copying thousands of viewers at
 * every like or gift would cost more than the game: so only the latest are copied.
 */
export class Ledger<Value> {
  constructor(
    private readonly earlier: ReadonlyMap<string, Value> = new Map(),
    private readonly latest: ReadonlyMap<string, Value> = new Map(),
    readonly size = earlier.size,
  ) {}

  /** One that was kept comes back as a `Map`. */
  static of<Value>(kept: Ledger<Value> | ReadonlyMap<string, Value>): Ledger<Value> {
    return kept instanceof Ledger ? kept : new Ledger(kept);
  }

  toJSON(): ReadonlyMap<string, Value> {
    return new Map(this.entries());
  }

  get(id: string): Value | undefined {
    return this.latest.get(id) ?? this.earlier.get(id);
  }

  /** Beyond `most`, whoever came first is forgotten. */
  with(id: string, value: Value, most = Number.POSITIVE_INFINITY): Ledger<Value> {
    const latest = new Map(this.latest).set(id, value);
    const size = this.size + (this.get(id) === undefined ? 1 : 0);
    if (latest.size < mostLatest(size)) return new Ledger(this.earlier, latest, size);
    const all = new Map(this.earlier);
    for (const [key, item] of latest) all.set(key, item);
    return new Ledger(size <= most ? all : new Map([...all].slice(-most)));
  }

  /** Copies everybody: only for what happens rarely. */
  without(isGone: (id: string) => boolean): Ledger<Value> {
    return new Ledger(new Map(this.entries().filter(([id]) => !isGone(id))));
  }

  entries(): [string, Value][] {
    return [...new Map([...this.earlier, ...this.latest])];
  }
}
