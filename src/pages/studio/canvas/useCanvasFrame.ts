import { useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';
import type { Orientation } from '@/core/model/widgets/widget';
import { useElementSize } from '@/core/studio/useElementSize';
import { clampZoom, holdZoom } from '../zoom';

/** In pixels, on each side of the frame. */
const padding = 28;
const leastRoom = 160;
const zoomPerPixel = 0.0018;

/** A point of the frame, as parts of its width and height, and where it is to be seen in the area. */
interface Anchor {
  across: number;
  down: number;
  x: number;
  y: number;
}

interface Box {
  left: number;
  top: number;
  width: number;
  height: number;
}

function sizeIn(w: number, h: number, orientation: Orientation, zoom: number) {
  const ratio = orientation === 'portrait' ? 9 / 16 : 16 / 9;
  const room = (side: number) => Math.max(leastRoom, side - 2 * padding);
  const width = Math.min(room(w), room(h) * ratio) * zoom;
  return { width: Math.round(width), height: Math.round(width / ratio) };
}

/** How large the frame is in its scrolling area, and what stays in place when that changes. */
export function useCanvasFrame(orientation: Orientation, zoom: number, onZoom: (zoom: number) => void) {
  const [area, { w, h }] = useElementSize();
  const frame = useRef<HTMLDivElement>(null);
  const pointed = useRef<Anchor | null>(null);
  const last = useRef<Box | null>(null);
  const exactZoom = useRef(zoom);
  const size = w > 0 && h > 0 ? sizeIn(w, h, orientation, zoom) : null;

  const onWheel = useEffectEvent((event: WheelEvent) => {
    const [view, box] = [area.current, frame.current?.getBoundingClientRect()];
    if (!(event.ctrlKey || event.metaKey) || !view || !box) return;
    event.preventDefault();
    // Somebody else may have changed it since.
    if (clampZoom(exactZoom.current) !== zoom) exactZoom.current = zoom;
    exactZoom.current = holdZoom(exactZoom.current * Math.exp(-zoomPerPixel * event.deltaY));
    const next = clampZoom(exactZoom.current);
    if (next === zoom) return;
    const { left, top } = view.getBoundingClientRect();
    pointed.current = {
      across: (event.clientX - box.left) / box.width,
      down: (event.clientY - box.top) / box.height,
      x: event.clientX - left,
      y: event.clientY - top,
    };
    onZoom(next);
  });
  useEffect(() => {
    const view = area.current!;
    // A passive listener, as React would add it, couldn't keep the page from zooming.
    view.addEventListener('wheel', onWheel, { passive: false });
    return () => view.removeEventListener('wheel', onWheel);
  }, [area]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: after each change of the frame's size
  useLayoutEffect(() => {
    const [view, element] = [area.current, frame.current];
    if (!view || !element) return;
    const { offsetLeft: left, offsetTop: top, offsetWidth: width, offsetHeight: height } = element;
    const before = last.current;
    last.current = { left, top, width, height };
    if (!before || (before.width === width && before.height === height)) return;
    const { across, down, x, y } = pointed.current ?? middleOf(view, before);
    pointed.current = null;
    view.scrollLeft = left + across * width - x;
    view.scrollTop = top + down * height - y;
  }, [size?.width, size?.height, w, h]);

  return { area, frame, size };
}

function middleOf(view: HTMLElement, frame: Box): Anchor {
  const [x, y] = [view.clientWidth / 2, view.clientHeight / 2];
  return {
    across: (view.scrollLeft + x - frame.left) / frame.width,
    down: (view.scrollTop + y - frame.top) / frame.height,
    x,
    y,
  };
}
