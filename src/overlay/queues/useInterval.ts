import { useEffect, useState } from 'react';

/** The time, refreshed every `ms` while enabled; nothing moves while nobody can see the page. */
export function useInterval(ms: number, enabled: boolean): number {
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    if (!enabled) return;
    setNow(Date.now());
    const timer = setInterval(() => {
      if (!document.hidden) setNow(Date.now());
    }, ms);
    return () => clearInterval(timer);
  }, [ms, enabled]);
  return now;
}
