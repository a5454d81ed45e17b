import type { Clock, Store } from '../contract';

/** How many ids are set aside at a time, so that not every single one has to be written down. */
const reserve = 10_000;

/**
 * Begins at the clock, which is ahead of every id given before unless the clock was turned back or ids ran
 * faster than a thousand a second. So the highest one that may be in use is stored too.
 */
export function risingIds(store: Store, clock: Clock): () => number {
  const reserved = store.section('ids', { version: 1, initial: () => 0 });
  let last = Math.max(clock.now(), reserved.get());
  let limit = 0;
  return () => {
    last++;
    // In good time: it is on disk only a little later.
    if (last > limit - reserve / 2) {
      limit = last + reserve;
      reserved.set(limit);
    }
    return last;
  };
}
