/*
 * Checks limits while a step runs without using them up: `pass` only tests them at the limiter and
 * notes what was granted, and `settle` repeats those calls for real. Keys carry the game's name,
 * which keeps the limits of different games apart.
 */
import type { Limit, PassOptions } from '../live/limits';
import type { GameLimits } from './gameEngine';

export interface Limiter {
  pass(limits: Readonly<Record<string, Limit>>, options?: PassOptions): boolean;
}

/** Notes what one step of a game lets happen; nothing is used up before the step has succeeded. */
export class StepLimits implements GameLimits {
  private readonly passed = new Map<string, [limit: Limit, streak?: string]>();

  constructor(
    private readonly limiter: Limiter,
    private readonly game: string,
  ) {}

  pass(limits: Readonly<Record<string, Limit>>, { streak }: Pick<PassOptions, 'streak'> = {}): boolean {
    const wanted = Object.entries(limits).filter(([, limit]) => limit !== 0);
    const named = wanted.map(([key, limit]) => [`game ${this.game} ${key}`, limit] as const);
    // The limiter's test uses nothing up, so a second request for a key within the step has to be
    // refused here, unless both share a streak.
    const isFree = named.every(([key]) => {
      const before = this.passed.get(key);
      return !before || (streak !== undefined && before[1] === streak);
    });
    if (!isFree || !this.limiter.pass(Object.fromEntries(named), { streak, test: true })) return false;
    for (const [key, limit] of named) this.passed.set(key, [limit, streak]);
    return true;
  }

  settle(): void {
    for (const [key, [limit, streak]] of this.passed) this.limiter.pass({ [key]: limit }, { streak });
  }
}
