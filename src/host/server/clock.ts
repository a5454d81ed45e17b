import type { Clock, Log } from '../contract';

export interface StoppableClock extends Clock {
  stop(): void;
}

/** A time as a part of file names, as the clock on the wall shows it. */
export function fileStamp(time: number): string {
  const local = new Date(time - new Date(time).getTimezoneOffset() * 60_000);
  return local.toISOString().slice(0, 19).replaceAll(':', '-');
}

/**
 * How long what has come meanwhile is read first, by how late it is: what is due comes before it, and an auction would end
 * without the last gifts. A game beside OBS holds everything up for a moment, and a computer that stood still has more to
 * read. Timers of Windows are up to 16 ms late by themselves.
 */
const readingMs = (lateMs: number): number => (lateMs > 1000 ? 250 : lateMs > 20 ? 30 : 0);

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
      wait(ms, () => {
        const reading = readingMs(performance.now() - due);
        if (reading > 0) wait(reading, call);
        else call();
      });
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
