import { type AnimationEvent, useCallback, useRef } from 'react';

const quietMs = 10_000;

/**
 * For the endless animations around an effect: after a while in which it wasn't stirred each ends with its turn, where
 * it doesn't show, and an effect that waits costs nothing.
 */
export function useDecorationRest() {
  const resting = useRef(new Set<HTMLElement>());
  const stirredAt = useRef(0);

  const stir = useCallback(() => {
    stirredAt.current = performance.now();
    for (const element of resting.current) element.style.animation = '';
    resting.current.clear();
  }, []);

  const letRest = useCallback(({ target }: AnimationEvent) => {
    if (performance.now() - stirredAt.current < quietMs || !(target instanceof HTMLElement)) return;
    target.style.animation = 'none';
    resting.current.add(target);
  }, []);

  return { stir, letRest };
}
