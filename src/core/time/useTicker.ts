import { useEffectEvent, useLayoutEffect, useState } from 'react';
import { useStillAt } from './motion';
import { isPageHidden, watchPageHidden } from './pageHidden';

/** Just after the next whole second of the time left, so that a countdown's digits change on time. */
const toNextSecond = (leftMs: number): number => (leftMs % 1000 || 1000) + 5;

/**
 * The current time, read again while `active` and until `endsAt` has passed; by default once a second. `stepMs` says
 * how long to wait at a given time left. Nothing is drawn while nobody can see the page.
 */
export function useTicker(
  active: boolean,
  endsAt: number,
  stepMs: (leftMs: number) => number = toNextSecond,
): number {
  const [now, setNow] = useState(Date.now);
  const waitFor = useEffectEvent(stepMs);
  const stillAt = useStillAt();
  const runs = active && stillAt === null;

  useLayoutEffect(() => {
    if (!runs || !endsAt) return;
    let timer: ReturnType<typeof setTimeout>;
    const tick = () => {
      clearTimeout(timer);
      if (isPageHidden()) return;
      const time = Date.now();
      setNow(time);
      if (time < endsAt) timer = setTimeout(tick, waitFor(endsAt - time));
    };
    tick();
    const unwatch = watchPageHidden(tick);
    return () => {
      clearTimeout(timer);
      unwatch();
    };
  }, [runs, endsAt]);

  return stillAt ?? now;
}
