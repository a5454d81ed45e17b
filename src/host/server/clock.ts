import type { Clock } from '../contract';

export interface StoppableClock extends Clock {
  stop(): void;
}

/** A time as a part of file names. */
export const fileStamp = (time: number): string =>
  new Date(time).toISOString().slice(0, 19).replaceAll(':', '-');

export function systemClock(): StoppableClock {
  const running = new Set<NodeJS.Timeout>();
  return {
    now: () => Date.now(),
    after(ms, run) {
      const timer = setTimeout(() => {
        running.delete(timer);
        run();
      }, ms);
      running.add(timer);
      return () => {
        clearTimeout(timer);
        running.delete(timer);
      };
    },
    every(ms, run) {
      const timer = setInterval(run, ms);
      running.add(timer);
      return () => {
        clearInterval(timer);
        running.delete(timer);
      };
    },
    stop() {
      for (const timer of running) clearTimeout(timer);
      running.clear();
    },
  };
}
