import { useEffect, useRef, useState } from 'react';
import type { BossState } from '../rules';

const entranceMs = 900;

/** Whether a new boss is just rising. The one that an overlay finds as it opens stands there already. */
export function useWaveEntrance({ round, wave }: Pick<BossState, 'round' | 'wave'>): boolean {
  const key = `${round} ${wave}`;
  const seen = useRef(key);
  const [entering, setEntering] = useState(false);
  useEffect(() => {
    if (key === seen.current) return;
    seen.current = key;
    setEntering(true);
    const timer = setTimeout(() => setEntering(false), entranceMs);
    return () => clearTimeout(timer);
  }, [key]);
  return entering;
}
