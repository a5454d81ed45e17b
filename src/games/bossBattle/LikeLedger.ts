const mostLikers = 5000;
const mostLatest = 100;

/**
 * What the likes of each viewer have done to a wave, by id. Every step of a battle leaves the old record alone, and
 * copying thousands of likers at every like would cost more than the battle: so only the latest are copied.
 */
export class LikeLedger {
  private readonly earlier: ReadonlyMap<string, number>;
  private readonly latest: ReadonlyMap<string, number>;

  constructor(
    earlier: Iterable<readonly [string, number]> = [],
    latest: ReadonlyMap<string, number> = new Map(),
  ) {
    this.earlier = earlier instanceof Map ? earlier : new Map(earlier);
    this.latest = latest;
  }

  of(id: string): number {
    return this.latest.get(id) ?? this.earlier.get(id) ?? 0;
  }

  /** Beyond a certain number, whoever came first is forgotten. */
  plus(id: string, damage: number): LikeLedger {
    const latest = new Map(this.latest).set(id, this.of(id) + damage);
    if (latest.size < mostLatest) return new LikeLedger(this.earlier, latest);
    const all = new LikeLedger(this.earlier, latest).entries();
    return new LikeLedger(all.slice(-mostLikers));
  }

  entries(): [string, number][] {
    return [...new Map([...this.earlier, ...this.latest])];
  }
}
