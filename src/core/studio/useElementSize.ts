import { type RefObject, useLayoutEffect, useRef, useState } from 'react';

export interface ElementSize {
  w: number;
  h: number;
}

/**
 * The size in pixels of the element that carries the reference; nothing by nothing before it is laid out. Scroll bars
 * don't count: they come and go with what is drawn by this size, and both would go on changing each other.
 */
export function useElementSize<E extends HTMLElement = HTMLDivElement>(): [RefObject<E | null>, ElementSize] {
  const element = useRef<E>(null);
  const [size, setSize] = useState<ElementSize>({ w: 0, h: 0 });
  useLayoutEffect(() => {
    const box = element.current;
    if (!box) return;
    const measure = () => {
      const { offsetWidth: w, offsetHeight: h } = box;
      setSize(old => (old.w === w && old.h === h ? old : { w, h }));
    };
    measure();
    const observer = new ResizeObserver(measure);
    observer.observe(box, { box: 'border-box' });
    return () => observer.disconnect();
  }, []);
  return [element, size];
}
