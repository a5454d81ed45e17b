import { type DependencyList, type RefObject, useEffectEvent } from 'react';
import { useAttached } from '@/overlay/stage/useAttached';
import { watchSize } from '@/overlay/stage/watchSize';

export interface CanvasSize {
  /** The element's own size, before the stage scales it. */
  w: number;
  h: number;
  /** Pixels of the drawing for each of these. */
  ratio: number;
  /** The stage's unit. */
  unit: number;
}

/** A large stage on a fine screen would otherwise cost several times as much and look the same on a stream. */
const leastRatio = 0.5;
const mostRatio = 1.5;
/** A scene as large as the whole stage would cost more than it shows. */
const mostPixels = 3_500_000;
/** Drawings are kept for a ratio: one that wavered with each measuring would throw them all away. */
const ratioStep = 0.25;

/** While somebody pulls at a window, the old drawing is stretched along and all is drawn anew once, at the end. */
const settleMs = 150;

/**
 * Tells the element's size and unit once both are right, which is after the view's effects and before the first paint,
 * and again when they have changed; also anew when `dependencies` change.
 */
export function useCanvasSize(
  element: RefObject<HTMLElement | null>,
  onSize: (size: CanvasSize) => void,
  dependencies: DependencyList = [],
): void {
  const tell = useEffectEvent(onSize);
  useAttached(
    element,
    measured => {
      let told: CanvasSize | null = null;
      let timer: ReturnType<typeof setTimeout> | undefined;
      const unwatch = watchSize(measured, ({ width, height }) => {
        clearTimeout(timer);
        const size = sizeOf(measured, width, height);
        if (!size || (told && isSame(told, size))) return;
        const say = () => {
          told = size;
          tell(size);
        };
        if (told) timer = setTimeout(say, settleMs);
        else say();
      });
      return () => {
        clearTimeout(timer);
        unwatch();
      };
    },
    dependencies,
  );
}

function sizeOf(element: HTMLElement, w: number, h: number): CanvasSize | null {
  if (!w || !h) return null;
  const unit = Number.parseFloat(getComputedStyle(element).getPropertyValue('--u'));
  const ratio = (devicePixelRatio * element.getBoundingClientRect().width) / w;
  return {
    w,
    h,
    ratio: Math.min(steadyRatio(ratio), Math.sqrt(mostPixels / (w * h))),
    unit: unit > 0 ? unit : w / 360,
  };
}

/** The next step up, but for a hair's breadth: measured sizes are a little off. */
const steadyRatio = (ratio: number): number =>
  Math.min(mostRatio, Math.max(leastRatio, ratio > 0 ? Math.ceil(ratio / ratioStep - 0.1) * ratioStep : 1));

const isSame = (a: CanvasSize, b: CanvasSize): boolean =>
  a.w === b.w && a.h === b.h && a.ratio === b.ratio && a.unit === b.unit;

/** Gives the canvas as many pixels as the size asks for; answers whether that is a change, which empties it. */
export function fitCanvas(
  canvas: HTMLCanvasElement,
  { w, h, ratio }: Pick<CanvasSize, 'w' | 'h' | 'ratio'>,
): boolean {
  const width = Math.max(1, Math.round(w * ratio));
  const height = Math.max(1, Math.round(h * ratio));
  if (canvas.width === width && canvas.height === height) return false;
  canvas.width = width;
  canvas.height = height;
  return true;
}
