import type { Clock } from '../contract';

/** The pages, which read the same clock, show a wrong time for so long. */
const everyMs = 250;
/** Clocks that are kept right over the network are moved by a hair all the time. */
const leastMs = 100;

/**
 * Tells by how much the computer's clock was set back, or on where it is below 0. The answer looks at once, before
 * something goes by the time.
 */
export function watchClock(clock: Clock, onSet: (ms: number) => void): () => void {
  const offset = () => clock.steady() - clock.now();
  let known = offset();
  const look = () => {
    const back = offset() - known;
    if (Math.abs(back) < leastMs) return;
    known += back;
    onSet(back);
  };
  clock.every(everyMs, look);
  return look;
}
