import type { RefObject } from 'react';
import { isPaused } from '@/core/time/frameLoop';
import { prefersReducedMotion } from '@/overlay/art';
import { useAttached } from '@/overlay/stage/useAttached';
import { watchSize } from '@/overlay/stage/watchSize';

const easeMs = 400;

/**
 * Lines of a game come and go, and its card fits its box with each of them: in mid-round it would jump. In a box of
 * another size it is at once as large as it can be.
 */
export function useEasedSize(card: RefObject<HTMLElement | null>): void {
  useAttached(
    card,
    element => {
      /** What has been painted last, and what the next picture shows: until then the fit may take several tries. */
      let painted = { unit: 0, box: '' };
      let next = painted;
      let frame: CSSNumberish | null = null;
      let easing: Animation | undefined;
      const ease = () => {
        const { currentTime } = document.timeline;
        if (currentTime !== frame) painted = next;
        frame = currentTime;
        const found = sizesOf(element);
        if (found.unit === next.unit && found.box === next.box) return;
        next = found;
        easing?.cancel();
        if (painted.box !== next.box || painted.unit === next.unit) return;
        if (isPaused(element) || prefersReducedMotion()) return;
        const before = { transform: `scale(${painted.unit / next.unit})` };
        easing = element.animate([before, { transform: 'none' }], { duration: easeMs, easing: 'ease-out' });
      };
      return watchSize(element, ease);
    },
    [],
  );
}

function sizesOf(element: HTMLElement): { unit: number; box: string } {
  const box = element.closest('.fit-box');
  return {
    unit: Number.parseFloat(getComputedStyle(element).getPropertyValue('--u')),
    box: `${box?.clientWidth} ${box?.clientHeight}`,
  };
}
