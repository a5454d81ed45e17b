import { useEffect, useLayoutEffect, useRef } from 'react';

type Handler = () => void;

const layers: { current: Handler }[] = [];

/**
 * Listens from when this code is loaded, before any dialog that a layer lies over, and so hears every key first: those
 * dialogs would close themselves along with the layer.
 */
window.addEventListener(
  'keydown',
  event => {
    const top = layers.at(-1);
    if (event.key !== 'Escape' || !top) return;
    event.preventDefault();
    event.stopImmediatePropagation();
    top.current();
  },
  true,
);

/** While it is active, Escape runs the handler and does nothing else on the page. The newest layer comes first. */
export function useEscapeLayer(active: boolean, handler: Handler): void {
  const latest = useRef(handler);
  useLayoutEffect(() => {
    latest.current = handler;
  });
  useEffect(() => {
    if (!active) return;
    layers.push(latest);
    return () => {
      layers.splice(layers.lastIndexOf(latest), 1);
    };
  }, [active]);
}
