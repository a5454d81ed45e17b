import type { ReactNode } from 'react';
import { type ChallengeStanding, challengeRemainingMs } from '@/core/model/challenges/teamChallenge';
import { formatDuration } from '@/core/model/text/format';
import { useTicker } from '@/core/time/useTicker';
import './boards.css';

interface ChallengeClockProps {
  state: ChallengeStanding;
  className?: string;
  /** Stands before the digits, or in their place. */
  label?: ReactNode;
}

const lowMs = 20_000;
const dangerMs = 10_000;

/** The time that a challenge has left. One without a clock shows its label alone, if anything. */
export function ChallengeClock({ state, className = '', label = null }: ChallengeClockProps) {
  const { status, endsAt, remainingMs, durationMs } = state;
  const runs = status === 'running';
  const now = useTicker(runs, endsAt);
  const isTimed = durationMs > 0;
  if (!isTimed && !label) return null;

  const left = runs && !endsAt ? remainingMs : challengeRemainingMs(state, now);
  const isClose = runs && isTimed && left <= lowMs;
  const look = isClose ? (left <= dangerMs ? 'danger' : 'low') : status;
  return (
    <div
      className={`bd-clock ${className}`}
      role="timer"
      data-state={look}
      // The last seconds are no decoration.
      data-tells={look === 'danger' ? '' : undefined}
    >
      {label && <span className="bd-clock-label">{label}</span>}
      {isTimed && status !== 'sudden' && status !== 'ended' && (
        <span className="bd-clock-time" dir="ltr">
          {formatDuration(left)}
        </span>
      )}
    </div>
  );
}
