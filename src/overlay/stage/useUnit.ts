import type { RefObject } from 'react';
import type { FrameUnits } from './frame';
import { useAttached } from './useAttached';
import { setUnit, watchSize } from './watchSize';

/**
 * Keeps the length of one frame unit on the element, as `--u`. It is written straight to the element: a new size
 * concerns the styles alone, and no view has to be drawn again for it. A widget that is to grow with its box keeps
 * a unit of its own beside that of the stage, under another name.
 */
export function useUnit(
  element: RefObject<HTMLElement | null>,
  { width, height }: FrameUnits,
  name: `--${string}` = '--u',
): void {
  useAttached(
    element,
    box => {
      const measure = (size: { width: number; height: number }) => {
        const unit = Math.min(size.width / width, height ? size.height / height : Number.POSITIVE_INFINITY);
        // A box that isn't laid out just now keeps its unit.
        if (unit > 0) setUnit(box, name, unit);
      };
      // At once, for what measures itself as soon as it is drawn, and exactly: for another size all letters would be made
      // anew before the first paint.
      const exact = getComputedStyle(box);
      measure({ width: Number.parseFloat(exact.width), height: Number.parseFloat(exact.height) });
      return watchSize(box, measure);
    },
    [width, height, name],
  );
}
