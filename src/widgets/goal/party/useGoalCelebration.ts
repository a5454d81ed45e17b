import { useEffect, useRef, useState } from 'react';
import { useOnChange } from '@/overlay/queues/useOnChange';
import type { GoalProgress } from '../rules';

export interface Celebration {
  /** The target that was reached. */
  reached: number;
  /** Tells one celebration from the next. */
  run: number;
  /** When its badge begins to go, and the goal's own words come back. */
  leavesAt: number;
}

const partyMs = 2600;
const badgeMs = 1920;
/** Whoever opens an overlay finds goals that were reached long ago. */
const quietMs = 2000;

/**
 * As long as a reached target is celebrated. `scene` names what is counted and towards what: where that has just
 * become something else, nothing was reached.
 */
export function useGoalCelebration(
  enabled: boolean,
  { level, done, target }: Pick<GoalProgress, 'level' | 'done' | 'target'>,
  scene: string,
  stopAt: number | undefined,
): Celebration | null {
  const [celebration, setCelebration] = useState<Celebration | null>(null);
  const [mountedAt] = useState(Date.now);
  const last = useRef({ level, done, target, scene });

  useEffect(() => {
    const before = last.current;
    last.current = { level, done, target, scene };
    if (!enabled) return setCelebration(null);
    if (scene !== before.scene || Date.now() - mountedAt < quietMs) return;
    const reached = level > before.level ? before.target : done && !before.done ? target : null;
    if (reached !== null)
      setCelebration(now => ({ reached, run: (now?.run ?? 0) + 1, leavesAt: Date.now() + badgeMs }));
  }, [enabled, level, done, target, scene, mountedAt]);

  useEffect(() => {
    if (!celebration) return;
    const timer = setTimeout(() => setCelebration(null), partyMs);
    return () => clearTimeout(timer);
  }, [celebration]);
  useOnChange(stopAt, () => setCelebration(null));
  return celebration;
}
