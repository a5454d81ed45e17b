/*
 * Turns a changing score into a short list of rises, each with its own timer that takes it out
 * after 1.1 seconds. Refs hold the last score, the next id and the running timers, so changing
 * them causes no render.
 */
import { useEffect, useRef, useState } from 'react';
import { isPageHidden } from '@/core/time/pageHidden';

export interface ScorePop {
  id: number;
  rise: number;
}

const popMs = 1100;
/** Beside the newest. */
const keptPops = 2;

/** What a score has just risen by, each for a moment. */
export function useScorePops(score: number): readonly ScorePop[] {
  const [pops, setPops] = useState<readonly ScorePop[]>([]);
  const last = useRef(score);
  const nextId = useRef(0);
  const timers = useRef(new Set<ReturnType<typeof setTimeout>>());

  useEffect(() => {
    const rise = score - last.current;
    // Moved on before the return below, so that after a fall or on a hidden page the next rise
    // counts from the newest score.
    last.current = score;
    if (rise <= 0 || isPageHidden()) return;
    const id = nextId.current++;
    // Keeps the newest two and adds this one, so at most three show. The ids tell equal rises
    // apart.
    setPops(old => [...old.slice(-keptPops), { id, rise }]);
    const timer = setTimeout(() => {
      timers.current.delete(timer);
      setPops(old => old.filter(pop => pop.id !== id));
    }, popMs);
    timers.current.add(timer);
  }, [score]);

  useEffect(() => {
    const running = timers.current;
    // Cleared only on unmounting. A cleanup in the effect above would stop the older rises' timers
    // at each new score, and they would stay on the page.
    return () => running.forEach(clearTimeout);
  }, []);
  return pops;
}
