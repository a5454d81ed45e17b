import { useEffect, useState } from 'react';
import { useStillAt } from '@/core/time/motion';

/** For a part that comes a little later than the rest. A still shows it at once. */
export function useDelayPassed(ms: number): boolean {
  const [passed, setPassed] = useState(ms <= 0);
  const isStill = useStillAt() !== null;
  useEffect(() => {
    setPassed(ms <= 0);
    if (ms <= 0) return;
    const timer = setTimeout(() => setPassed(true), ms);
    return () => clearTimeout(timer);
  }, [ms]);
  return passed || isStill;
}
