import type { Clock } from '../contract';

/** A phone whose key was replaced asks once or twice. */
const mostMisses = 5;
const forgottenAfterMs = 60_000;
/** Phones wait four seconds for an answer. */
const waitMs = 3000;

/** Lets whoever tries out keys wait for each answer. */
export function slowGuesses(clock: Clock): (from: string) => Promise<void> {
  const misses = new Map<string, number>();
  return async from => {
    if (misses.size === 0) clock.after(forgottenAfterMs, () => misses.clear());
    const count = (misses.get(from) ?? 0) + 1;
    misses.set(from, count);
    if (count > mostMisses) await new Promise<void>(resolve => clock.after(waitMs, resolve));
  };
}
