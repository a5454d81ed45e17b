const likeSlotMs = 40;
const slotOf = (ms: number): number => Math.floor(ms / likeSlotMs);

/** Hearts that are still to rise, grouped by when they are due. All times are those of the fountain's own clock. */
export class LikeScheduler<Heart> {
  private readonly slots = new Map<number, Heart[]>();
  /** No slot before this one holds anything. */
  private first = 0;
  private waiting = 0;

  private maxWaiting = 1;

  get size(): number {
    return this.waiting;
  }

  setMaxWaiting(most: number): void {
    this.maxWaiting = Math.max(1, most);
  }

  /** Puts so many hearts of one sort in line, spread evenly over the span. In a flood not all of them find room. */
  add(now: number, count: number, spanMs: number, heart: Heart): void {
    if (this.waiting >= this.maxWaiting) this.thin();
    const added = Math.min(count, Math.max(1, this.maxWaiting - this.waiting));
    for (let index = 0; index < added; index++) {
      const slot = slotOf(now + (index * spanMs) / added);
      const hearts = this.slots.get(slot);
      if (hearts) hearts.push(heart);
      else this.slots.set(slot, [heart]);
      this.first = this.waiting === 0 ? slot : Math.min(this.first, slot);
      this.waiting += 1;
    }
  }

  /** Moves what is due to the end of the list, the oldest first, until the list holds `most`. */
  drain(now: number, most: number, due: Heart[]): void {
    const last = slotOf(now);
    while (this.waiting > 0 && this.first <= last && due.length < most) {
      const hearts = this.slots.get(this.first);
      const taken = hearts?.splice(0, most - due.length) ?? [];
      due.push(...taken);
      this.waiting -= taken.length;
      if (hearts?.length) return;
      this.slots.delete(this.first);
      this.first += 1;
    }
  }

  clear(): void {
    this.slots.clear();
    this.waiting = 0;
  }

  /** Lets every second one go, so that hearts still come from everybody. */
  private thin(): void {
    let keep = true;
    for (const slot of [...this.slots.keys()].sort((a, b) => a - b)) {
      const kept = this.slots.get(slot)!.filter(() => {
        keep = !keep;
        return keep;
      });
      if (kept.length) this.slots.set(slot, kept);
      else this.slots.delete(slot);
    }
    this.waiting = [...this.slots.values()].reduce((sum, hearts) => sum + hearts.length, 0);
  }
}
