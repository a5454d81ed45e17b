import type { Orientation, WidgetKind, WidgetRecord } from '../widgets/widget';
import { defaultZoneRects } from '../widgets/widgetCatalogue';
import { type CanvasRect, rectsOverlap, scaleRect } from './canvasRect';

/** In percent, as all lengths here. */
const step = 2;
const margin = 2;
/** No way to a free place is too long. */
const fartherThanAll = 200;
/** What covers so much of the canvas, such as fireworks, lies over the others and takes nobody's place. */
const wideArea = 4000;
/** Seen only for moments, over whatever stands there: they keep clear of each other, and the rest does so too. */
const passing: ReadonlySet<WidgetKind> = new Set([
  'alerts',
  'vip',
  'screen',
  'followAlert',
  'likeAlert',
  'entrance',
  'levelUp',
]);

/** Puts a new widget where it covers none of the visible ones, as near to its usual place as it can. */
export function placeFreely(widget: WidgetRecord, others: readonly WidgetRecord[]): WidgetRecord {
  const rivals = others.filter(
    ({ visible, kind }) => visible && passing.has(kind) === passing.has(widget.kind),
  );
  const place = (orientation: Orientation, zones: readonly CanvasRect[]) => {
    const taken = rivals
      .map(({ rect, scale }) => scaleRect(rect[orientation], scale))
      .filter(rect => !isWide(rect));
    return freePlace(widget.rect[orientation], taken, zones);
  };
  return {
    ...widget,
    rect: { portrait: place('portrait', defaultZoneRects), landscape: place('landscape', []) },
  };
}

const isWide = ({ w, h }: CanvasRect) => w * h >= wideArea;

function freePlace(
  usual: CanvasRect,
  taken: readonly CanvasRect[],
  zones: readonly CanvasRect[],
): CanvasRect {
  if (isWide(usual) || !taken.some(rect => rectsOverlap(rect, usual))) return usual;
  const hidden = coverage(usual, zones);
  let best = usual;
  let least = Number.POSITIVE_INFINITY;
  for (const y of steps(usual.y, usual.h)) {
    for (const x of steps(usual.x, usual.w)) {
      const rect = { ...usual, x, y };
      // On a full canvas the new one at least shows that there are two.
      if (taken.some(other => Math.abs(other.x - x) < 2 * step && Math.abs(other.y - y) < 2 * step)) continue;
      if (coverage(rect, zones) > hidden) continue;
      const cost = coverage(rect, taken) + Math.abs(x - usual.x) + Math.abs(y - usual.y);
      if (cost >= least) continue;
      best = rect;
      least = cost;
    }
  }
  return best;
}

/** All places in steps from the usual one that leave the widget within the canvas. */
function steps(usual: number, size: number): number[] {
  const first = usual - Math.floor((usual - margin) / step) * step;
  const count = Math.floor((100 - margin - size - first) / step) + 1;
  return Array.from({ length: Math.max(0, count) }, (_, index) => first + index * step);
}

/**
 * 0 for a free place. Of each two the smaller one counts: a bar that lies wholly under a game is covered, however little
 * that is of the game. And two that are half seen are better than one that isn't.
 */
function coverage(rect: CanvasRect, others: readonly CanvasRect[]): number {
  const shares = others.map(other => {
    const width = Math.min(rect.x + rect.w, other.x + other.w) - Math.max(rect.x, other.x);
    const height = Math.min(rect.y + rect.h, other.y + other.h) - Math.max(rect.y, other.y);
    if (width <= 0 || height <= 0) return 0;
    return (width * height) / Math.min(rect.w * rect.h, other.w * other.h);
  });
  const covered = shares.reduce((sum, share) => sum + 100 * share ** 2, 0);
  return covered && covered + fartherThanAll;
}
