import type { CSSProperties } from 'react';

/**
 * Moves an element by a part of its own width, the way that bars run. Written on the element itself: from a variable
 * on the tile the browser would work out the styles of all that is in it, with twenty tiles several times a second.
 */
export const movedAlong = (percent: number): CSSProperties => ({
  transform: `translateX(calc(${percent}% * var(--way)))`,
});
