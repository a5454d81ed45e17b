import type { Clock, Store } from '../contract';

/**
 * Numbers for rounds. Overlays outlive the host, so they begin at the time of day and are kept; in seconds, because
 * pages reckon with them and larger numbers would lose their last digits.
 */
export function countRounds(store: Store, clock: Clock): () => number {
  const last = store.section('games.lastRound', { version: 1, initial: () => 0 });
  return () => {
    const next = Math.max(last.get() + 1, Math.floor(clock.now() / 1000));
    last.set(next);
    return next;
  };
}
