import { useLayoutEffect, useRef, useState } from 'react';

/**
 * The latest value, but another one at most every so often: figures change several times a second on a busy stream, and
 * people have to read them. What comes after a pause shows at once.
 */
export function useCalm<T>(value: T, pauseMs: number): T {
  const [shown, setShown] = useState(() => ({ value }));
  const shownAt = useRef(Number.NEGATIVE_INFINITY);
  const isShown = Object.is(value, shown.value);
  useLayoutEffect(() => {
    if (isShown) return;
    const show = () => {
      shownAt.current = performance.now();
      setShown({ value });
    };
    const rest = shownAt.current + pauseMs - performance.now();
    if (rest <= 0) return show();
    const timer = setTimeout(show, rest);
    return () => clearTimeout(timer);
  }, [value, isShown, pauseMs]);
  return shown.value;
}
