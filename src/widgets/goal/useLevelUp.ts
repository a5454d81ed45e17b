import { useLayoutEffect, useRef, useState } from 'react';
import type { LevelUpPhase } from './rules';

interface LevelUp {
  phase: LevelUpPhase;
  /** From the moment at which a target was passed until the drawing has come to rest. */
  levelUp: boolean;
}

const atRest: LevelUp = { phase: 'none', levelUp: false };

/** What happens after a target was passed, and when, in milliseconds. */
const steps: [at: number, LevelUp][] = [
  [600, { phase: 'snap', levelUp: true }],
  [660, { phase: 'none', levelUp: true }],
  [1600, atRest],
];

/**
 * Lets the fill run to the top and start again from the bottom when a target was passed. `goal` names what is counted
 * and towards what: another target, or a new stream, is no success.
 */
export function useLevelUp(level: number, enabled: boolean, goal: string): LevelUp {
  const [state, setState] = useState(atRest);
  const last = useRef({ level, goal });
  useLayoutEffect(() => {
    const before = last.current;
    last.current = { level, goal };
    setState(atRest);
    if (!enabled || goal !== before.goal || level <= before.level) return;
    setState({ phase: 'top', levelUp: true });
    const timers = steps.map(([at, next]) => setTimeout(() => setState(next), at));
    return () => timers.forEach(clearTimeout);
  }, [level, enabled, goal]);
  return state;
}
