import { notify } from '@/core/notify';

type Listener = (size: { width: number; height: number }) => void;

/**
 * One observer for the whole page. Several would report in the order in which they were made, and a canvas would hear
 * of its new size while the stage around it still has the unit of before.
 */
let observer: ResizeObserver | null = null;
const listeners = new Map<Element, Set<Listener>>();

/**
 * Tells the size of the element's content as soon as it is laid out, and whenever it changes; always before the
 * picture is painted, and the outer elements first. Answers how to end it.
 */
export function watchSize(element: Element, listener: Listener): () => void {
  observer ??= new ResizeObserver(report);
  const known = listeners.get(element);
  if (known) known.add(listener);
  else listeners.set(element, new Set([listener]));
  // Whoever comes later hears of the present size, too.
  observe(element);
  return () => {
    const heard = listeners.get(element);
    heard?.delete(listener);
    if (heard?.size !== 0) return;
    listeners.delete(element);
    observer?.unobserve(element);
    if (listeners.size === 0) observer = null;
  };
}

function observe(element: Element): void {
  observer?.unobserve(element);
  observer?.observe(element);
}

function report(entries: ResizeObserverEntry[]): void {
  for (const { target, contentRect } of entries.sort(outerFirst))
    notify(listeners.get(target) ?? [], contentRect);
}

/** In the order of the document an element comes before all that it holds. */
const outerFirst = (a: ResizeObserverEntry, b: ResizeObserverEntry): number =>
  a.target.compareDocumentPosition(b.target) & Node.DOCUMENT_POSITION_FOLLOWING ? -1 : 1;

/**
 * Writes the length of a unit, such as `--u`, on the element. Canvases in it hear of it even when their own size
 * stays the same. Whatever gives an element a unit of its own does it through this function.
 */
export function setUnit(element: HTMLElement, name: `--${string}`, px: number): void {
  const value = `${px}px`;
  if (element.style.getPropertyValue(name) === value) return;
  element.style.setProperty(name, value);
  for (const inner of listeners.keys()) if (inner !== element && element.contains(inner)) observe(inner);
}
