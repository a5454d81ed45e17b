/*
 * Plays a short scale animation on an element when its id changes to another that is not null.
 */
import { type RefObject, useEffect, useRef } from 'react';
import { isPaused } from '@/core/time/frameLoop';

const pop: Keyframe[] = [
  { transform: 'scale(1)' },
  { transform: 'scale(1.16)', offset: 0.35 },
  { transform: 'scale(1)' },
];

/** Lets an element pop with each new id; null is none. */
export function useBump(element: RefObject<HTMLElement | null>, id: number | null): void {
  // Starts with the id found at mount, which therefore causes no pop.
  const known = useRef(id);
  useEffect(() => {
    if (id === null || id === known.current) return;
    // Noted before the pause check, so an id that comes during a pause is not made up for later.
    known.current = id;
    const popping = element.current;
    if (popping && !isPaused(popping))
      popping.animate(pop, { duration: 460, easing: 'cubic-bezier(.3, 1.4, .5, 1)' });
  }, [element, id]);
}
