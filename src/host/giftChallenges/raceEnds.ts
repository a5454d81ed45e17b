import type { Clock } from '../contract';

/**
 * Which races have run out. What came just in time may be read a moment after the end, but not after the clock has told
 * of it.
 */
export function watchRaceEnds(clock: Clock) {
  let overUntil = clock.now();
  return {
    /** Call with the end of each race that begins; 0 for none. */
    watch(endsAt: number): void {
      if (endsAt <= overUntil) return;
      clock.after(Math.max(0, endsAt - clock.now()), () => {
        // Timers may come a millisecond early, and the race would never be over.
        overUntil = Math.max(endsAt, clock.now());
      });
    },
    /** When a gift that is read now has come, as far as this race goes. */
    heardAt: (at: number, endsAt: number): number => (endsAt > overUntil ? Math.min(at, endsAt) : at),
    /** The computer's clock was set back by so much. */
    setBack(ms: number): void {
      overUntil -= ms;
    },
  };
}
