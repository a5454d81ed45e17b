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

    // By a timer: to ask for every frame has the page drawn three times as often as the number changes.
    const start = performance.now();
    const timer = setInterval(() => {
      const elapsed = performance.now() - start;
      if (elapsed >= tweenMs) clearInterval(timer);
      show(elapsed < tweenMs ? tweenCount(from, value, elapsed) : value);
    }, updateEveryMs);
    return () => clearInterval(timer);
  }, [value, jumps]);

  return shown;
}
