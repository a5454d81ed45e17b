/*
 * Plays the keyframes on an element when a new bump becomes the last in the list. Older bumps that
 * run out leave the last id as it is, and an emptied list plays nothing, so only rises move the
 * element.
 */
import { type RefObject, useEffect, useEffectEvent } from 'react';
import { isPaused } from '@/core/time/frameLoop';
import { prefersReducedMotion } from '@/overlay/art';
import type { Bump } from './useBumps';

/** Moves the element once for each new rise. */
export function useReplayOnChange(
  element: RefObject<HTMLElement | null>,
  bumps: readonly Bump[],
  frames: Keyframe[],
  options: KeyframeAnimationOptions,
): void {
  const newest = bumps.at(-1)?.id;
  // An effect event sees the latest frames and options without being a dependency. Callers pass a
  // new options object at each render, which as a dependency would start the movement again each
  // time. A rise on a paused element or under reduced motion is skipped, not played later.
  const play = useEffectEvent(() => {
    const moved = element.current;
    if (moved && !isPaused(moved) && !prefersReducedMotion()) moved.animate?.(frames, options);
  });
  useEffect(() => {
    if (newest !== undefined) play();
  }, [newest]);
}
