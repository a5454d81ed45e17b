/**
 * A sample round: the state of the game so long after its beginning, in milliseconds, with all times reckoned from
 * `start`. The same arguments always give the same state.
 */
export type DemoScript<State> = (elapsed: number, start: number) => State;

/** From 0 to 1 between two moments of a sample round, quickly at first. */
export function demoEase(elapsed: number, from: number, to: number): number {
  const share = Math.min(1, Math.max(0, (elapsed - from) / (to - from)));
  return 1 - (1 - share) ** 2;
}
