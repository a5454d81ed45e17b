import { useEffect, useEffectEvent } from 'react';

/**
 * What lies over the page (windows, open lists, tools in use) hears keys before the page does, the newest first. One
 * listener asks them all, so that a key never closes two of them.
 */

/** Answers whether the key was meant for this layer; then nobody else hears of it. */
type KeyHandler = (event: KeyboardEvent) => boolean;

interface KeyLayer {
  onKey: KeyHandler;
  /** What lies beneath it hears no key at all. */
  covers: boolean;
}

const layers: KeyLayer[] = [];

function ask(event: KeyboardEvent): void {
  // The key belongs to the word that is being written.
  if (event.isComposing) return;
  for (const { onKey, covers } of [...layers].reverse()) {
    if (onKey(event)) {
      event.preventDefault();
      event.stopImmediatePropagation();
      return;
    }
    if (covers) return;
  }
}

/** A window lies over the page, and has the keyboard. */
export const isPageCovered = (): boolean => layers.some(({ covers }) => covers);

/** For what isn't a component, such as a drag; the answer takes it away again. */
export function addKeyLayer(layer: KeyLayer): () => void {
  if (layers.push(layer) === 1) window.addEventListener('keydown', ask, true);
  return () => {
    const place = layers.indexOf(layer);
    if (place >= 0) layers.splice(place, 1);
    if (layers.length === 0) window.removeEventListener('keydown', ask, true);
  };
}

export function useKeyLayer(active: boolean, onKey: KeyHandler, covers = false): void {
  const handle = useEffectEvent(onKey);
  useEffect(() => {
    if (!active) return;
    return addKeyLayer({ onKey: event => handle(event), covers });
  }, [active, covers]);
}

/** Whether the key is for what has the focus: it closes or empties itself first, and says so by `data-keeps-escape`. */
export const isKeptEscape = ({ target }: KeyboardEvent): boolean =>
  target instanceof Element && target.closest('[data-keeps-escape]') !== null;

/** While it is active, Escape runs the handler and does nothing else on the page. */
export function useEscapeLayer(active: boolean, handler: () => void): void {
  useKeyLayer(active, event => {
    if (event.key !== 'Escape' || isKeptEscape(event)) return false;
    handler();
    return true;
  });
}
