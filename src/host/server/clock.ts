import type { Clock, Log } from '../contract';

export interface StoppableClock extends Clock {
  stop(): void;
}

/** A time as a part of file names, as the clock on the wall shows it. */
export function fileStamp(time: number): string {
  const local = new Date(time - new Date(time).getTimezoneOffset() * 60_000);
  return local.toISOString().slice(0, 19).replaceAll(':', '-');
}

/** What is called later than this was held up by a computer that stood still. */
const longestDelayMs = 1000;
const readingMs = 250;

/**
 * What fails when its time has come is logged; nothing else ends with it. After a moment in which the computer stood still,
 * what has come meanwhile is read first: an auction would end without the last gifts.
 */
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
      const due = performance.now() + ms;
      let timer: NodeJS.Timeout;
      const wait = (waitMs: number, then: () => void) => {
        timer = setTimeout(() => {
          running.delete(timer);
          then();
        }, waitMs);
        running.add(timer);
      };
      const call = () => attempt(run);
      wait(ms, () => (performance.now() - due > longestDelayMs ? wait(readingMs, call) : call()));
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
