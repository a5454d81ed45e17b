import { type RefObject, useLayoutEffect } from 'react';

/** In pixels: between the popup and its anchor, and between the popup and the window's edges. */
const gap = 6;
const edge = 8;
/** The room that a popup needs besides its own height. */
const spare = 12;
/** With less of it to see, a popup rather covers its anchor. */
const leastHeight = 160;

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
    const onScroll = ({ target }: Event) => {
      // What moves inside the popup moves nothing else.
      if (!(target instanceof Node && box.contains(target))) keep();
    };
    box.showPopover?.();
    keep();
    const size = new ResizeObserver(keep);
    size.observe(box);
    size.observe(at);
    window.addEventListener('resize', keep);
    window.addEventListener('scroll', onScroll, { capture: true, passive: true });
    return () => {
      size.disconnect();
      window.removeEventListener('resize', keep);
      window.removeEventListener('scroll', onScroll, true);
    };
  }, [open, anchor, popup, align]);
}

/**
 * Below the anchor, or above it where only there is room; both begin, or end, at the same edge. Where there is enough
 * room nowhere, the popup scrolls: over the anchor it would cover what closes it.
 */
function place(anchor: HTMLElement, box: HTMLElement, align: PopupAlign): void {
  const { top, bottom, left, right, width } = anchor.getBoundingClientRect();
  box.style.minWidth = `${width}px`;
  const { scrollTop } = box;
  box.style.removeProperty('--room');
  const [over, under] = [top, window.innerHeight - bottom].map(room => room - spare) as [number, number];
  const above = box.offsetHeight > under && over > Math.min(box.offsetHeight, under);
  box.style.setProperty('--room', `${Math.max(leastHeight, above ? over : under)}px`);
  box.scrollTop = scrollTop;
  const { offsetWidth, offsetHeight } = box;
  const atRight = (getComputedStyle(anchor).direction === 'rtl') === (align === 'start');
  const inside = (start: number, length: number, room: number) =>
    `${Math.max(edge, Math.min(start, room - length - edge))}px`;
  box.style.left = inside(atRight ? right - offsetWidth : left, offsetWidth, window.innerWidth);
  box.style.top = inside(above ? top - gap - offsetHeight : bottom + gap, offsetHeight, window.innerHeight);
}
