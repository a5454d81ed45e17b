import { type CanvasRect, maxSize, minPlace, minSize } from './canvasRect';

/** The letters name the edges that move along: n is the top, w the left. */
export const RESIZE_HANDLES = ['nw', 'n', 'ne', 'e', 'se', 's', 'sw', 'w'] as const;
export type ResizeHandle = (typeof RESIZE_HANDLES)[number];

/** The rectangle after its handle was dragged so far. `keepRatio` holds for the corners. */
export function resizeRect(
  start: CanvasRect,
  handle: ResizeHandle,
  dx: number,
  dy: number,
  keepRatio: boolean,
): CanvasRect {
  let { w, h } = start;
  if (handle.includes('e')) w += dx;
  if (handle.includes('w')) w -= dx;
  if (handle.includes('s')) h += dy;
  if (handle.includes('n')) h -= dy;
  if (keepRatio && handle.length === 2 && start.w > 0 && start.h > 0) {
    const ratio = start.w / start.h;
    if (Math.abs(w - start.w) / start.w > Math.abs(h - start.h) / start.h) h = w / ratio;
    else w = h * ratio;
  }
  return keepMinSize({ ...opposite(start, handle, w, h), w, h }, start, handle);
}

/** Where a rectangle of a new size lies, whose edges opposite the handle stay. */
const opposite = (start: CanvasRect, handle: ResizeHandle, w: number, h: number) => ({
  x: handle.includes('w') ? start.x + start.w - w : start.x,
  y: handle.includes('n') ? start.y + start.h - h : start.y,
});

export function keepMinSize(rect: CanvasRect, start: CanvasRect, handle: ResizeHandle): CanvasRect {
  const still = opposite(start, handle, minSize, minSize);
  return {
    ...(rect.w < minSize ? { x: still.x, w: minSize } : { x: rect.x, w: rect.w }),
    ...(rect.h < minSize ? { y: still.y, h: minSize } : { y: rect.y, h: rect.h }),
  };
}

/**
 * Only as large and as small as a widget of that scale can be stored: the edges opposite the handle stay where they are,
 * however far it is dragged, and with `keepRatio` a large one its proportions.
 */
export function keepStorable(
  { w, h }: CanvasRect,
  start: CanvasRect,
  handle: ResizeHandle,
  scale: number,
  keepRatio: boolean,
): CanvasRect {
  const most = (from: number, size: number, backwards: boolean) => {
    const still = backwards ? from + size : from;
    // What is stored begins so many of these sizes before the edge that stays.
    const ahead = (1 / scale + (backwards ? 1 : -1)) / 2;
    return Math.min(maxSize * scale, ahead > 0 ? (still - minPlace) / ahead : Infinity);
  };
  const across = Math.min(1, most(start.x, start.w, handle.includes('w')) / w);
  const down = Math.min(1, most(start.y, start.h, handle.includes('n')) / h);
  const both = Math.min(across, down);
  const least = minSize * scale;
  const size = {
    w: Math.max(least, w * (keepRatio ? both : across)),
    h: Math.max(least, h * (keepRatio ? both : down)),
  };
  return { ...opposite(start, handle, size.w, size.h), ...size };
}
