import type { RefObject } from 'react';
import { isPaused } from '@/core/time/frameLoop';
import { prefersReducedMotion } from '@/overlay/art';
import { useAttached } from '@/overlay/stage/useAttached';
import { watchSize } from '@/overlay/stage/watchSize';

const easeMs = 400;

/**
 * Lines of a game come and go, and its card fits its box with each of them: in mid-round it would jump. It eases
 * from the width and height that it had: as much larger as its letters were it would reach beyond its box for a moment,
 * and a page of its own ends there. In a box of another size it is at once as large as it can be.
 */
export function useEasedSize(card: RefObject<HTMLElement | null>): void {
  useAttached(
    card,
    element => {
      /** What has been painted last, and what the next picture shows: until then the fit may take several tries. */
      let painted = { unit: 0, box: '', width: 0, height: 0 };
      let next = painted;
      let frame: CSSNumberish | null = null;
      let easing: Animation | undefined;
      const ease = () => {
        const { currentTime } = document.timeline;
        if (currentTime !== frame) painted = next;
        frame = currentTime;
        const found = sizesOf(element);
        const isAsLarge = found.unit === next.unit && found.box === next.box;
        next = found;
        if (isAsLarge) return;
        easing?.cancel();
        if (painted.box !== next.box || painted.unit === next.unit) return;
        if (isPaused(element) || prefersReducedMotion()) return;
        const shares = [painted.width / next.width, painted.height / next.height];
        const before = { transform: `scale(${shares})` };
        easing = element.animate([before, { transform: 'none' }], { duration: easeMs, easing: 'ease-out' });
      };
      return watchSize(element, ease);
    },
    [],
  );
}

function sizesOf(element: HTMLElement) {
  const box = element.closest('.fit-box');
  return {
    unit: Number.parseFloat(getComputedStyle(element).getPropertyValue('--u')),
    box: `${box?.clientWidth} ${box?.clientHeight}`,
    width: element.offsetWidth,
    height: element.offsetHeight,
  };
}
