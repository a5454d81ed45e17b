import { useLayoutEffect, useRef, useState } from 'react';
import { isSmallStep, tweenCount, tweenMs } from '../model/goals/meters';
import { isPageHidden } from './pageHidden';

const updateEveryMs = 50;

/**
 * The number to show for a value: a clear rise is counted up, everything else shows at once. `jumps` decides otherwise
 * what does; it has to stay the same function.
 */
export function useAnimatedNumber(value: number, jumps = isSmallStep): number {
  const [shown, setShown] = useState(value);
  /** The number for this moment, whether or not the timer has come to show it. */
  const counted = useRef(() => value);

  useLayoutEffect(() => {
    const from = counted.current();
    if (jumps(from, value) || isPageHidden()) {
      counted.current = () => value;
      setShown(value);
      return;
    }

    // On a busy computer new values may come faster than the timer: they take the number along, or it would stand still.
    setShown(from);
    const start = performance.now();
    counted.current = () => {
      const elapsed = performance.now() - start;
      return elapsed < tweenMs ? tweenCount(from, value, elapsed) : value;
    };
    // By a timer: to ask for every frame has the page drawn three times as often as the number changes.
    const timer = setInterval(() => {
      if (performance.now() - start >= tweenMs) clearInterval(timer);
      setShown(counted.current());
    }, updateEveryMs);
    return () => clearInterval(timer);
  }, [value, jumps]);

  return shown;
}
