import type { Streak } from '../contract';

/** Streaks that were running when the count was started again: only their gifts from then on belong to the new one. */
export function keepCutStreaks() {
  let startedAgainAt = 0;
  const counted = new Map<string, number>();
  const isCut = ({ startedAt }: Streak) => startedAt < startedAgainAt;
  return {
    cut(at: number): void {
      startedAgainAt = at;
    },
    clear: (): void => counted.clear(),
    add(streak: Streak, gifts: number): void {
      if (isCut(streak)) counted.set(streak.key, (counted.get(streak.key) ?? 0) + gifts);
    },
    /** How many of all gifts of a streak count. */
    countedOf: (streak: Streak | null, all: number): number =>
      streak && isCut(streak) ? Math.min(all, counted.get(streak.key) ?? 0) : all,
  };
}
