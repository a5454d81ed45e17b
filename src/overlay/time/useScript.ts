import { useEffect, useRef, useState } from 'react';
import { useStillAt } from '@/core/time/motion';
import { useRepeat } from './useRepeat';

interface Script<State> {
  start: (now: number) => State;
  /** The steps are counted from 1, anew whenever the script is played again. */
  step: (state: State, count: number, now: number) => State;
  everyMs: number;
}

/**
 * A game that plays itself in previews, step by step; null while it isn't `active`. What was reached stays for the next
 * time. It rests with the stage, and steps that didn't happen aren't made up for. The script must be the same object in
 * every drawing.
 */
export function useScript<State>(active: boolean, { start, step, everyMs }: Script<State>): State | null {
  const stillAt = useStillAt();
  const [state, setState] = useState(() => start(stillAt ?? Date.now()));
  const count = useRef(0);
  useEffect(() => {
    if (active) count.current = 0;
  }, [active]);
  const next = () => {
    const number = ++count.current;
    const now = Date.now();
    setState(last => step(last, number, now));
  };
  useRepeat(next, everyMs, { active });
  return active ? state : null;
}
