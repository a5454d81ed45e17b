import type { Log } from '../contract';

/** A listener that fails must not keep the others from hearing of it: the log is told so in these words. */
export function tellAll<Args extends unknown[]>(
  log: Log,
  missed: string,
  listeners: Iterable<(...args: Args) => void>,
  ...args: Args
): void {
  for (const listener of listeners) {
    try {
      listener(...args);
    } catch (error) {
      log.error(missed, error);
    }
  }
}
