import { twoDigits } from '@/core/model/text/format';
import { translate, translatedOnce } from '@/core/model/text/translate';

export type HoursMode = 'auto' | 'always' | 'never';

/** What stands under the groups; the last ones, where there are fewer. */
export const timerUnitWords = translatedOnce(() => [
  translate('שעות'),
  translate('דקות'),
  translate('שניות'),
]);

/** The time left in groups of digits: hours, minutes and seconds. A second shows until it is over. */
export function timerDigitParts(ms: number, mode: HoursMode): string[] {
  const total = Math.max(0, Math.ceil(ms / 1000));
  const seconds = total % 60;
  const minutes = Math.floor(total / 60);
  if (mode === 'never') return [twoDigits(minutes), twoDigits(seconds)];
  const hours = Math.floor(minutes / 60);
  const parts = [twoDigits(minutes % 60), twoDigits(seconds)];
  return mode === 'always' || hours > 0 ? [twoDigits(hours), ...parts] : parts;
}

/** How large the effects of a change are. */
export interface TimerMotion {
  coins: number;
  /** How long its plate stays. */
  holdMs: number;
  /** In seconds. */
  spin: number;
  /** That the reels make beyond the way to their digits. */
  turns: number;
}

const motions: readonly (TimerMotion & { below: number })[] = [
  { below: 30, coins: 5, holdMs: 2400, spin: 0.45, turns: 0 },
  { below: 60, coins: 8, holdMs: 2800, spin: 0.55, turns: 0 },
  { below: 300, coins: 11, holdMs: 3400, spin: 0.75, turns: 1 },
  { below: 1800, coins: 14, holdMs: 4200, spin: 0.9, turns: 1 },
  { below: Number.POSITIVE_INFINITY, coins: 18, holdMs: 5200, spin: 1.05, turns: 1 },
];

export const timerMotion = (seconds: number): TimerMotion =>
  motions.find(({ below }) => Math.abs(seconds) < below) ?? motions.at(-1)!;
