import { type DependencyList, type RefObject, useEffectEvent, useLayoutEffect } from 'react';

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

/** Tells the element's size when it appears and whenever it changes; also anew when `dependencies` change. */
export function useCanvasSize(
  element: RefObject<HTMLElement | null>,
  onSize: (size: CanvasSize) => void,
  dependencies: DependencyList = [],
): void {
  const tell = useEffectEvent(onSize);
  useLayoutEffect(() => {
    const measured = element.current;
    if (!measured) return;
    const measure = () => {
      const size = sizeOf(measured);
      if (size) tell(size);
    };
    measure();
    const observer = new ResizeObserver(measure);
    observer.observe(measured);
    return () => observer.disconnect();
  }, [element, ...dependencies]);
}

function sizeOf(element: HTMLElement): CanvasSize | null {
  const { clientWidth: w, clientHeight: h } = element;
  if (!w || !h) return null;
  const ratio = (devicePixelRatio * element.getBoundingClientRect().width) / w;
  const unit = Number.parseFloat(getComputedStyle(element).getPropertyValue('--u'));
  return {
    w,
    h,
    ratio: Math.min(mostRatio, Math.max(leastRatio, ratio > 0 ? ratio : 1)),
    unit: unit > 0 ? unit : w / 360,
  };
}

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
