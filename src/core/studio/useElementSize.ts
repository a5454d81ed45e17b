import { type RefObject, useLayoutEffect, useRef, useState } from 'react';

export interface ElementSize {
  w: number;
  h: number;
}

/** The inner size in pixels of the element that carries the reference; nothing by nothing before it is laid out. */
export function useElementSize<E extends HTMLElement = HTMLDivElement>(): [RefObject<E | null>, ElementSize] {
  const element = useRef<E>(null);
  const [size, setSize] = useState<ElementSize>({ w: 0, h: 0 });
  useLayoutEffect(() => {
    const box = element.current;
    if (!box) return;
    setSize({ w: box.clientWidth, h: box.clientHeight });
    const observer = new ResizeObserver(entries => {
      const { width, height } = entries.at(-1)!.contentRect;
      setSize(old => (old.w === width && old.h === height ? old : { w: width, h: height }));
    });
    observer.observe(box);
    return () => observer.disconnect();
  }, []);
  return [element, size];
}
