import { type RefObject, useLayoutEffect } from 'react';

/** In pixels: between the popup and its anchor, and between the popup and the window's edges. */
const gap = 6;
const edge = 8;
/** The room that a popup needs besides its own height. */
const spare = 12;

export type PopupAlign = 'start' | 'end';

/**
 * Keeps an open popup at its anchor and inside the window, above whatever would cover or clip it. The popup is an
 * element of the class `form-popup` with `popover="manual"`, drawn only while it is open.
 */
export function usePopup(
  open: boolean,
  anchor: RefObject<HTMLElement | null>,
  popup: RefObject<HTMLElement | null>,
  align: PopupAlign = 'start',
): void {
  useLayoutEffect(() => {
    const [at, box] = [anchor.current, popup.current];
    if (!open || !at || !box) return;
    const keep = () => place(at, box, align);
    box.showPopover?.();
    keep();
    const size = new ResizeObserver(keep);
    size.observe(box);
    size.observe(at);
    window.addEventListener('resize', keep);
    window.addEventListener('scroll', keep, { capture: true, passive: true });
    return () => {
      size.disconnect();
      window.removeEventListener('resize', keep);
      window.removeEventListener('scroll', keep, true);
    };
  }, [open, anchor, popup, align]);
}

/** Below the anchor, or above it where only there is room; both begin, or end, at the same edge. */
function place(anchor: HTMLElement, box: HTMLElement, align: PopupAlign): void {
  const { top, bottom, left, right, width } = anchor.getBoundingClientRect();
  box.style.minWidth = `${width}px`;
  const { offsetWidth, offsetHeight } = box;
  const needed = offsetHeight + spare;
  const above = needed > window.innerHeight - bottom && top > needed;
  const atRight = (getComputedStyle(anchor).direction === 'rtl') === (align === 'start');
  const inside = (start: number, length: number, room: number) =>
    `${Math.max(edge, Math.min(start, room - length - edge))}px`;
  box.style.left = inside(atRight ? right - offsetWidth : left, offsetWidth, window.innerWidth);
  box.style.top = inside(above ? top - gap - offsetHeight : bottom + gap, offsetHeight, window.innerHeight);
}
