import { boundsOf, type CanvasRect } from './canvasRect';

export type AlignMode = 'left' | 'hcenter' | 'right' | 'top' | 'vcenter' | 'bottom';
export type Axis = 'x' | 'y';

const canvas: CanvasRect = { x: 0, y: 0, w: 100, h: 100 };

/** Several are aligned with each other, a single one with the canvas. */
export function alignRects(rects: readonly CanvasRect[], mode: AlignMode): CanvasRect[] {
  const around = (rects.length > 1 && boundsOf(rects)) || canvas;
  const place = ({ w, h }: CanvasRect): Partial<CanvasRect> => {
    switch (mode) {
      case 'left':
        return { x: around.x };
      case 'hcenter':
        return { x: around.x + around.w / 2 - w / 2 };
      case 'right':
        return { x: around.x + around.w - w };
      case 'top':
        return { y: around.y };
      case 'vcenter':
        return { y: around.y + around.h / 2 - h / 2 };
      case 'bottom':
        return { y: around.y + around.h - h };
    }
  };
  return rects.map(rect => ({ ...rect, ...place(rect) }));
}

/**
 * Leaves equal gaps between them, from the first to the one that begins last. Where there is no room the gaps are
 * negative, and they overlap evenly.
 */
export function distributeRects(rects: readonly CanvasRect[], axis: Axis): CanvasRect[] {
  if (rects.length < 3) return [...rects];
  const size = axis === 'x' ? 'w' : 'h';
  const sorted = rects.toSorted((a, b) => a[axis] - b[axis]);
  const first = sorted[0]!;
  const last = sorted.at(-1)!;
  const filled = sorted.reduce((sum, rect) => sum + rect[size], 0);
  const gap = (last[axis] + last[size] - first[axis] - filled) / (rects.length - 1);
  const placed = new Map<CanvasRect, CanvasRect>();
  let at = first[axis];
  for (const rect of sorted) {
    placed.set(rect, { ...rect, [axis]: at });
    at += rect[size] + gap;
  }
  return rects.map(rect => placed.get(rect)!);
}

/** Moves them together so that the middle of all lies in the middle of the canvas. */
export function centerRects(rects: readonly CanvasRect[], axis: Axis): CanvasRect[] {
  const bounds = boundsOf(rects);
  if (!bounds) return [];
  const shift = 50 - bounds[axis] - bounds[axis === 'x' ? 'w' : 'h'] / 2;
  return rects.map(rect => ({ ...rect, [axis]: rect[axis] + shift }));
}

/** How far from the edges a widget is put, clear of what the TikTok app draws there. */
const margins = { portrait: { top: 8, bottom: 10, side: 4 }, landscape: { top: 5, bottom: 5, side: 3 } };

/** Puts a rectangle at one of nine places. Columns are counted from the right, as the studio is read. */
export function anchorRect(rect: CanvasRect, column: number, row: number, portrait: boolean): CanvasRect {
  const { w, h } = rect;
  const { top, bottom, side } = margins[portrait ? 'portrait' : 'landscape'];
  return {
    ...rect,
    x: [100 - w - side, (100 - w) / 2, side][column] ?? rect.x,
    y: [top, (100 - h) / 2, 100 - h - bottom][row] ?? rect.y,
  };
}
