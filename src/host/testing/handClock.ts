import type { StoppableClock } from '../server/clock';

export interface HandClock extends StoppableClock {
  /** Lets time pass; everything due on the way runs in order. */
  pass(ms: number): void;
  /** Lets time pass up to a moment. */
  until(at: number): void;
}

/** A clock that stands still until a test moves it. */
export function handClock(start = Date.UTC(2026, 0, 5, 18)): HandClock {
  let now = start;
  let count = 0;
  const due = new Map<number, { at: number; every: number; run: () => void }>();
  const add = (ms: number, every: number, run: () => void) => {
    const id = ++count;
    due.set(id, { at: now + ms, every, run });
    return () => {
      due.delete(id);
    };
  };
  const self: HandClock = {
    now: () => now,
    steady: () => now,
    after: (ms, run) => add(ms, 0, run),
    every: (ms, run) => add(ms, Math.max(1, ms), run),
    stop: () => due.clear(),
    pass(ms) {
      const end = now + ms;
      for (;;) {
        const [next] = [...due]
          .filter(([, { at }]) => at <= end)
          .sort(([, one], [, other]) => one.at - other.at);
        if (!next) break;
        const [id, timer] = next;
        now = Math.max(now, timer.at);
        if (timer.every) timer.at += timer.every;
        else due.delete(id);
        timer.run();
      }
      now = end;
    },
    until: at => self.pass(Math.max(0, at - now)),
  };
  return self;
}
