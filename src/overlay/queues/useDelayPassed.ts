/*
 * Answers whether `ms` have passed since mounting or the last change of `ms`; zero or less passes
 * at once.
 */
import { useEffect, useState } from 'react';

export function useDelayPassed(ms: number): boolean {
  const [passed, setPassed] = useState(ms <= 0);
  useEffect(() => {
    setPassed(ms <= 0);
    if (ms <= 0) return;
    const timer = setTimeout(() => setPassed(true), ms);
    return () => clearTimeout(timer);
  }, [ms]);
  return passed;
}
