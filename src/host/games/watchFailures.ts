import type { Clock, Log } from '../contract';

const sameFailureMs = 60_000;

export function watchFailures(log: Log, clock: Clock) {
  const latest = new Map<string, { text: string; at: number }>();

  /** Some of a game is asked for at every event: the same failure is told of once a minute. */
  const tell = (kind: string) => (error: unknown) => {
    const known = latest.get(kind);
    if (known?.text === String(error) && clock.steady() - known.at < sameFailureMs) return;
    latest.set(kind, { text: String(error), at: clock.steady() });
    log.error(`"${kind}" stumbled`, error);
  };

  return {
    tell,
    /** A game that fails must not hold up the others. */
    attempt(kind: string, work: () => void): void {
      try {
        work();
      } catch (error) {
        tell(kind)(error);
      }
    },
  };
}
