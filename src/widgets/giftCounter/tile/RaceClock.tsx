/*
 * Shows the time of a race that hasn't been won, as a clock or as words once the time is up.
 * useTicker drives the renders, and the remaining milliseconds decide both the state and the text.
 */
import { type GiftChallengeView, timeLeftMs } from '@/core/model/challenges/giftChallenges';
import { translate } from '@/core/model/text/translate';
import { useTicker } from '@/core/time/useTicker';
import { formatClock } from '../rules';
import './clock.css';

const hurryMs = 10_000;

/** The time of a race, as long as it is to be won. */
export function RaceClock({ view }: { view: GiftChallengeView }) {
  const { mechanic, value, target, endsAt = 0, timeLimit = 120 } = view;
  const races = mechanic === 'race' && value < target;
  // The ticker is a hook, so it has to be called before the early return, also for challenges that
  // aren't races.
  const left = timeLeftMs(view, useTicker(races, endsAt));
  if (!races) return null;
  // null means that the clock isn't running yet, and the full limit is shown, 120 seconds if none
  // is given. Exactly 10 seconds already hurries.
  const state = left === null ? 'waits' : left === 0 ? 'over' : left <= hurryMs ? 'hurries' : 'runs';
  return (
    <span
      className="gc-clock"
      data-state={state}
      data-tells={state === 'hurries' ? '' : undefined}
      data-own-color=""
    >
      <svg viewBox="0 0 16 16" aria-hidden="true">
        <circle cx="8" cy="9" r="5.6" />
        <path d="M8 6.2V9l2 1.4M6.3 1.4h3.4" />
      </svg>
      {left === 0 ? translate('נגמר הזמן') : <b dir="ltr">{formatClock(left ?? timeLimit * 1000)}</b>}
    </span>
  );
}
