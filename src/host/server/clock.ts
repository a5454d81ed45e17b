import type { Clock, Log } from '../contract';

export interface StoppableClock extends Clock {
  stop(): void;
}

/** A time as a part of file names. */
export const fileStamp = (time: number): string =>
  new Date(time).toISOString().slice(0, 19).replaceAll(':', '-');

/** What fails when its time has come is logged; nothing else ends with it. */
export function systemClock(log: Log): StoppableClock {
  const running = new Set<NodeJS.Timeout>();
  const attempt = (run: () => void) => {
    try {
      run();
    } catch (error) {
      log.error('Something that was due went wrong', error);
    }
  };
  return {
    now: () => Date.now(),
    steady: () => performance.now(),
    after(ms, run) {
      const timer = setTimeout(() => {
        running.delete(timer);
        attempt(run);
      }, ms);
      running.add(timer);
      return () => {
        clearTimeout(timer);
        running.delete(timer);
      };
    },
    every(ms, run) {
      const timer = setInterval(() => attempt(run), ms);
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
