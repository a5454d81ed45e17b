import { useLayoutEffect } from 'react';
import { prefersReducedMotion } from '@/overlay/art';

const settling = 'cubic-bezier(0.2, 0.8, 0.2, 1)';

/** Plays the keyframes once on the part with each new pulse. */
export function usePulsePop(
  part: { readonly current: Element | null },
  pulse: number,
  keyframes: Keyframe[],
  duration: number,
  easing = settling,
): void {
  const play = () => {
    if (pulse !== 0 && !prefersReducedMotion()) part.current?.animate(keyframes, { duration, easing });
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a new pulse plays
  useLayoutEffect(play, [pulse]);
}
