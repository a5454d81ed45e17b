import { useLayoutEffect, useRef, useState } from 'react';
import { isSmallStep, tweenCount, tweenMs } from '../model/goals/meters';
import { isPageHidden } from './pageHidden';

const updateEveryMs = 50;
/** A page that gets no frames still ends on the right number. */
const endAtLatestMs = 700;

/**
 * The number to show for a value: a clear rise is counted up, everything else shows at once. `jumps` decides otherwise
 * what does; it has to stay the same function.
 */
export function useAnimatedNumber(value: number, jumps = isSmallStep): number {
  const [shown, setShown] = useState(value);
  const onScreen = useRef(value);

  useLayoutEffect(() => {
    const show = (number: number) => {
      onScreen.current = number;
      setShown(number);
    };
    const from = onScreen.current;
    if (jumps(from, value) || isPageHidden()) {
      show(value);
      return;
    }

    const start = performance.now();
    let lastUpdate = start;
    let frame = 0;
    const end = () => {
      stop();
      show(value);
    };
    const count = (time: number) => {
      if (time - start >= tweenMs) return end();
      if (time - lastUpdate >= updateEveryMs) {
        lastUpdate = time;
        show(tweenCount(from, value, time - start));
      }
      frame = requestAnimationFrame(count);
    };
    const latest = setTimeout(end, endAtLatestMs);
    const stop = () => {
      clearTimeout(latest);
      cancelAnimationFrame(frame);
    };
    frame = requestAnimationFrame(count);
    return stop;
  }, [value, jumps]);

  return shown;
}
