import type { TimerState } from '@/core/model/live/live';
import { type HoursMode, timerDigitParts } from './digits';

export type ClockStatus = 'normal' | 'low' | 'critical' | 'ended';

const criticalMs = 10_000;

/** `demoMs` is added to the clock while its demo plays. */
export const shownTime = (
  { running, endsAt, remainingMs }: TimerState,
  demoMs: number,
  now: number,
): number => (running ? Math.max(0, endsAt - now) : remainingMs) + demoMs;

/** Before its first start a clock warns of nothing, whatever it shows. */
export function clockStatus(
  ms: number,
  { running, started }: TimerState,
  { demoMs, lowMs }: { demoMs: number; lowMs: number },
): ClockStatus {
  if (!started && !running && demoMs <= 0) return 'normal';
  if (ms <= 0) return 'ended';
  if (ms <= criticalMs && lowMs >= criticalMs) return 'critical';
  return ms <= lowMs ? 'low' : 'normal';
}

/** Shorter rises move only the digits that change. */
const leastForTurns = 60;

/**
 * From which place on, counted from the right, digits only roll to their new value: those below it make whole turns. 0
 * when the time hasn't risen by much.
 */
export function turnsFrom(seconds: number, rise: number, mode: HoursMode): number {
  if (rise < leastForTurns) return 0;
  const digits = timerDigitParts(seconds * 1000, mode).join('');
  const before = timerDigitParts((seconds - rise) * 1000, mode)
    .join('')
    .padStart(digits.length, '0');
  const first = Array.from(digits).findIndex((digit, place) => digit !== before[place]);
  return first < 0 ? 0 : digits.length - first - 1;
}
