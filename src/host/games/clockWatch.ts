import type { Clock } from '../contract';

const everyMs = 1000;

/** Tells by how much the computer's clock was set back, within a second of it. */
export function watchClock(clock: Clock, onSetBack: (ms: number) => void): void {
  let last = clock.now();
  clock.every(everyMs, () => {
    const now = clock.now();
    const back = last + everyMs - now;
    // A moment too early is no more than a timer that isn't exact.
    if (now < last) onSetBack(back);
    last = now;
  });
}
