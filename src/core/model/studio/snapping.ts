import type { CanvasRect } from './canvasRect';
import { keepMinSize, type ResizeHandle } from './resize';

/** Lines that things on the canvas snap to, in percent. */
export interface SnapLines {
  x: number[];
  y: number[];
}

/** The lines to draw while something is snapped to them. */
export interface SnapGuides {
  x: number | null;
  y: number | null;
}

export const NO_GUIDES: SnapGuides = { x: null, y: null };

const linesOf = (start: number, size: number): number[] => [start, start + size / 2, start + size];

/** The canvas's own lines come first and so win over a widget's that is as near. */
export const snapTargets = (rects: readonly CanvasRect[]): SnapLines => ({
  x: [0, 50, 100, ...rects.flatMap(({ x, w }) => linesOf(x, w))],
  y: [0, 50, 100, ...rects.flatMap(({ y, h }) => linesOf(y, h))],
});

interface SnapHit {
  shift: number;
  at: number;
}

/** The shortest way from one of the points to one of the lines; the first one found among equals. */
function nearestSnap(points: readonly number[], lines: readonly number[], distance: number): SnapHit | null {
  let best: SnapHit | null = null;
  for (const point of points) {
    for (const at of lines) {
      const shift = at - point;
      if (Math.abs(shift) <= distance && (!best || Math.abs(shift) < Math.abs(best.shift)))
        best = { shift, at };
    }
  }
  return best;
}

/** How much further a moved rectangle goes to lie on a line. */
export function snapMove({ x, y, w, h }: CanvasRect, lines: SnapLines, distanceX: number, distanceY: number) {
  const across = nearestSnap(linesOf(x, w), lines.x, distanceX);
  const down = nearestSnap(linesOf(y, h), lines.y, distanceY);
  return {
    dx: across?.shift ?? 0,
    dy: down?.shift ?? 0,
    guides: { x: across?.at ?? null, y: down?.at ?? null } satisfies SnapGuides,
  };
}

/** Snaps the edges that the handle moves; `start` is the rectangle before it was resized. */
export function snapResize(
  rect: CanvasRect,
  start: CanvasRect,
  handle: ResizeHandle,
  lines: SnapLines,
  distanceX: number,
  distanceY: number,
) {
  let { x, y, w, h } = rect;
  const across = (edge: number) => nearestSnap([edge], lines.x, distanceX);
  const down = (edge: number) => nearestSnap([edge], lines.y, distanceY);
  const right = handle.includes('e') ? across(x + w) : null;
  const left = handle.includes('w') ? across(x) : null;
  const bottom = handle.includes('s') ? down(y + h) : null;
  const top = handle.includes('n') ? down(y) : null;
  if (right) w += right.shift;
  if (left) [x, w] = [x + left.shift, w - left.shift];
  if (bottom) h += bottom.shift;
  if (top) [y, h] = [y + top.shift, h - top.shift];
  return {
    rect: keepMinSize({ x, y, w, h }, start, handle),
    guides: { x: (right ?? left)?.at ?? null, y: (bottom ?? top)?.at ?? null } satisfies SnapGuides,
  };
}
