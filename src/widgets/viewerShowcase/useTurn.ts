import { useState } from 'react';
import { useMotion } from '@/core/time/motion';
import { useWakeAt } from '@/overlay/time/useWakeAt';
import { type Candidate, nextChange, type Turns, turnAt } from './rules';

interface Turn {
  key: string;
  candidate: Candidate;
  shown: boolean;
}

/**
 * Whose turn it is. Who has come into the spotlight keeps it for the whole turn, however the lists change meanwhile:
 * on a lively stream they do so every second.
 */
export function useTurn(candidates: readonly Candidate[], source: string, turns: Turns): Turn | null {
  const { periodMs, exitMs } = turns;
  const areMany = candidates.length > 1;
  const motion = useMotion();
  const runs = areMany && motion !== 'paused';
  const now = useWakeAt(
    now => (runs ? nextChange(now, { periodMs, exitMs }) : null),
    [runs, periodMs, exitMs],
  );
  // A still shows the first one, whenever it is made.
  const isStill = motion === 'still';
  const { turn, shown } = areMany && !isStill ? turnAt(now, { periodMs, exitMs }) : { turn: 0, shown: true };
  const key = `${source} ${turn}`;
  const [held, setHeld] = useState<{ key: string; candidate: Candidate } | null>(null);
  const current = candidates[turn % Math.max(1, candidates.length)];
  if (!current) return null;
  if (areMany && held?.key === key) return { ...held, shown };
  if (held?.key !== key || held.candidate !== current) setHeld({ key, candidate: current });
  return { key, candidate: current, shown };
}
