import { type RefObject, useLayoutEffect } from 'react';
import type { FrameUnits } from './frame';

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
  useLayoutEffect(() => {
    const stage = element.current;
    if (!stage) return;
    const measure = (size: { width: number; height: number }) => {
      const unit = Math.min(size.width / width, height ? size.height / height : Number.POSITIVE_INFINITY);
      // A stage that isn't laid out just now keeps its unit.
      if (unit > 0) stage.style.setProperty(name, `${unit}px`);
    };
    // Before the first paint, and before the views measure themselves.
    measure({ width: stage.clientWidth, height: stage.clientHeight });
    const observer = new ResizeObserver(([entry]) => {
      if (entry) measure(entry.contentRect);
    });
    observer.observe(stage);
    return () => observer.disconnect();
  }, [element, width, height, name]);
}
