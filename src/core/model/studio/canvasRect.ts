import type { WidgetRect } from '../widgets/widget';

/**
 * In percent of the canvas. What widgets store is the rectangle at scale 1; what the stage draws, and what is snapped,
 * aligned and hit, is that rectangle scaled about its centre.
 */
export type CanvasRect = WidgetRect;

/** Of a widget's width and height. */
export const minSize = 3;
export const maxSize = 100;
/** Widgets may lie outside the canvas, but never so far that they can't be found again. */
export const minPlace = -40;
const maxPlace = 140;

const hold = (value: number, min: number, max: number): number =>
  Math.round(Math.min(max, Math.max(min, value)) * 10) / 10;

/** As a widget may store it. */
export const clampRect = ({ x, y, w, h }: CanvasRect): CanvasRect => ({
  x: hold(x, minPlace, maxPlace),
  y: hold(y, minPlace, maxPlace),
  w: hold(w, minSize, maxSize),
  h: hold(h, minSize, maxSize),
});

export const scaleRect = ({ x, y, w, h }: CanvasRect, scale: number): CanvasRect => ({
  x: x + (w * (1 - scale)) / 2,
  y: y + (h * (1 - scale)) / 2,
  w: w * scale,
  h: h * scale,
});

/** Takes `scaleRect` back. */
export const unscaleRect = (rect: CanvasRect, scale: number): CanvasRect =>
  scaleRect(rect, scale > 0 ? 1 / scale : 1);

/** Rectangles that only touch don't overlap. */
export const rectsOverlap = (a: CanvasRect, b: CanvasRect): boolean =>
  a.x < b.x + b.w && b.x < a.x + a.w && a.y < b.y + b.h && b.y < a.y + a.h;

/** The smallest rectangle around all of them. */
export function boundsOf(rects: readonly CanvasRect[]): CanvasRect | null {
  if (rects.length === 0) return null;
  const x = Math.min(...rects.map(rect => rect.x));
  const y = Math.min(...rects.map(rect => rect.y));
  return {
    x,
    y,
    w: Math.max(...rects.map(rect => rect.x + rect.w)) - x,
    h: Math.max(...rects.map(rect => rect.y + rect.h)) - y,
  };
}

export interface ViewSize {
  w: number;
  h: number;
}

/**
 * Where the whole canvas lies in a view so that one rectangle fills the given part of it, in pixels. `aspect` is the
 * canvas's height divided by its width.
 */
export function fitView({ x, y, w, h }: CanvasRect, aspect: number, view: ViewSize, fraction = 0.84) {
  const widthPart = Math.max(w, 1) / 100;
  const heightPart = (Math.max(h, 1) / 100) * aspect;
  const width = Math.min((view.w * fraction) / widthPart, (view.h * fraction) / heightPart);
  const height = width * aspect;
  return {
    width,
    height,
    left: view.w / 2 - ((x + w / 2) / 100) * width,
    top: view.h / 2 - ((y + h / 2) / 100) * height,
  };
}
