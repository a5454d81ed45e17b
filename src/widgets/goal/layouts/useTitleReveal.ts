import { useEffect, useState } from 'react';

const firstAfterMs = 800;

/** Opens now and then for a while; `every` and `open` are in seconds. */
export function useTitleReveal(active: boolean, every: number, open: number): boolean {
  const [shown, setShown] = useState(false);
  useEffect(() => {
    if (!active) return;
    let timer = setTimeout(reveal, firstAfterMs);
    function reveal() {
      // One second at least it is closed, or it would not be seen to come again.
      const openMs = 1000 * Math.min(open, every - 1);
      setShown(true);
      timer = setTimeout(() => {
        setShown(false);
        timer = setTimeout(reveal, 1000 * every - openMs);
      }, openMs);
    }
    return () => {
      clearTimeout(timer);
      setShown(false);
    };
  }, [active, every, open]);
  return shown;
}
