import type { TimerState } from '@/core/model/live/live';

/** How the clock stands at a moment. */
export function clockStanding({ running, endsAt, remainingMs, started }: TimerState, now: number) {
  const left = running ? Math.max(0, endsAt - now) : remainingMs;
  return { left, isOver: left <= 0, isFresh: !running && !started };
}
