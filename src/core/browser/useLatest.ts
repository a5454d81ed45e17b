import { useCallback, useLayoutEffect, useRef } from 'react';

/**
 * The same function in every drawing, which runs the newest one. What is `memo` can take it: hundreds of rows would
 * otherwise be drawn anew with each letter that is typed beside them.
 */
export function useLatest<Args extends unknown[], Result>(
  run: (...args: Args) => Result,
): (...args: Args) => Result {
  const latest = useRef(run);
  useLayoutEffect(() => {
    latest.current = run;
  });
  return useCallback((...args) => latest.current(...args), []);
}
