import { useEffectEvent, useLayoutEffect, useState } from 'react';

/** Just after the next whole second of the time left, so that a countdown's digits change on time. */
const toNextSecond = (leftMs: number): number => (leftMs % 1000 || 1000) + 5;

/**
 * The current time, read again while `active` and until `endsAt` has passed; by default once a second. `stepMs` says
 * how long to wait at a given time left.
 */
export function useTicker(
  active: boolean,
  endsAt: number,
  stepMs: (leftMs: number) => number = toNextSecond,
): number {
  const [now, setNow] = useState(Date.now);
  const waitFor = useEffectEvent(stepMs);

  useLayoutEffect(() => {
    if (!active || !endsAt) return;
    let timer: ReturnType<typeof setTimeout>;
    const tick = () => {
      const time = Date.now();
      setNow(time);
      if (time < endsAt) timer = setTimeout(tick, waitFor(endsAt - time));
    };
    tick();
    return () => clearTimeout(timer);
  }, [active, endsAt]);

  return now;
}
