import type { RefObject } from 'react';
import { useAttached } from '@/overlay/stage/useAttached';
import { watchSize } from '@/overlay/stage/watchSize';

/** In heights of a letter, as in the styles. */
const lineHeight = 1.25;
const padding = 0.7;
const smallLetter = 0.82;
const mostLines = 5;
/** With fewer lines the letters get smaller, and there is no place for the name of who has pinned it. */
const fewLines = 3;

/**
 * Leaves the chat half of the box, however small it is: tells the styles how many lines of the pinned message have room
 * in the other half.
 */
export function usePinnedRoom(box: RefObject<HTMLElement | null>, size: number): void {
  useAttached(
    box,
    element =>
      watchSize(element, ({ height }) => {
        const panel = getComputedStyle(element.firstElementChild!);
        const letter = Number.parseFloat(panel.fontSize);
        const inside = height - Number.parseFloat(panel.paddingTop) - Number.parseFloat(panel.paddingBottom);
        const linesOf = (share: number) =>
          Math.max(1, Math.min(mostLines, Math.floor((inside / 2 / letter / share - padding) / lineHeight)));
        const small = linesOf(smallLetter);
        element.style.setProperty('--ch-pin-lines', String(linesOf(1)));
        element.style.setProperty('--ch-small-pin-lines', String(small));
        element.toggleAttribute('data-low', linesOf(1) < fewLines);
        element.toggleAttribute('data-very-low', small < fewLines);
      }),
    [size],
  );
}
