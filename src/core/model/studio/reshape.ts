import { type DesignBox, designSizeOf } from '../widgets/designBox';
import { isUprightGoal } from '../widgets/kinds/sizes';
import type { Orientation, WidgetRecord, WidgetSettings } from '../widgets/widget';
import { defaultZoneRects } from '../widgets/widgetCatalogue';
import { type CanvasRect, clampRect, scaleRect, unscaleRect } from './canvasRect';

type Shape = Pick<DesignBox, 'w' | 'h'>;

const frames: Record<Orientation, Shape> = {
  portrait: { w: 360, h: 640 },
  landscape: { w: 640, h: 360 },
};

const [header, , comments] = defaultZoneRects;
/** The TikTok app covers what stands above or below. */
export const seenHeight: Record<Orientation, readonly [top: number, bottom: number]> = {
  portrait: [header!.y + header!.h, comments!.y],
  landscape: [0, 100],
};

/** Alone on a page some designs fill all of it; on the canvas they need a place of their own shape. */
function shapeOf(widget: WidgetRecord): Shape {
  const { kind, settings } = widget;
  if (kind === 'goal' && isUprightGoal(settings)) return { w: 150, h: 240 };
  return (kind === 'giftCounter' && shapeOfChallenges(settings)) || designSizeOf(widget);
}

/** For three of them. */
function shapeOfChallenges({ mode, barStyle, rotStyle }: WidgetSettings): Shape | undefined {
  if (mode === 'rotator') return rotStyle === 'ticker' ? { w: 340, h: 50 } : undefined;
  if (mode !== 'bar') return undefined;
  return { lanes: { w: 330, h: 180 }, tubes: { w: 300, h: 240 } }[barStyle as string];
}

/**
 * The widget `after` with a place that suits its settings, made from the one that `before` has with its own. A design
 * that would get smaller there has its place in its own shape, as large as the former one, under the same upper edge.
 */
export function reshaped(before: WidgetRecord, after: WidgetRecord): WidgetRecord {
  const [old, now] = [shapeOf(before), shapeOf(after)];
  const placeIn = (orientation: Orientation): CanvasRect => {
    const stored = before.rect[orientation];
    const { x, y, w, h } = scaleRect(stored, after.scale);
    const frame = frames[orientation];
    const sizeIn = (width: number, height: number, shape: Shape) =>
      Math.min((width * frame.w) / shape.w, (height * frame.h) / shape.h) / 100;
    const size = Math.min(sizeIn(w, h, old), sizeIn(100, 100, now));
    if (sizeIn(w, h, now) >= size) return stored;
    const newW = asStored((now.w * size * 100) / frame.w);
    const newH = asStored((now.h * size * 100) / frame.h);
    const place = {
      x: within([0, 100], x + (w - newW) / 2, newW, x, w),
      y: within(seenHeight[orientation], y, newH, y, h),
      w: newW,
      h: newH,
    };
    return clampRect(unscaleRect(place, after.scale));
  };
  return { ...after, rect: { portrait: placeIn('portrait'), landscape: placeIn('landscape') } };
}

/** Rounded only with its place, it could reach into what is covered. */
const asStored = (percent: number): number => Math.round(10 * percent) / 10;

/** What grows stays between these two, or as far outside as it was. */
const within = (
  [first, last]: readonly [number, number],
  start: number,
  size: number,
  oldStart: number,
  oldSize: number,
): number => Math.max(Math.min(first, oldStart), Math.min(start, Math.max(last, oldStart + oldSize) - size));
