import { useEffect, useEffectEvent } from 'react';
import { isTypingTarget } from './isTypingTarget';
import { isPageCovered } from './keyLayers';

const arrows = ['ArrowLeft', 'ArrowRight', 'ArrowUp', 'ArrowDown', 'Home', 'End', 'PageUp', 'PageDown', ' '];
const press = ['Enter', ' '];

/** What moves inside by keys, and what is pressed by them. */
const movers =
  'input[type="radio"], [role="radio"], [role="tab"], [role="slider"], [role="option"], [role="separator"], video, audio';
const buttons = 'button, a[href], summary, input, [role="button"], [role="switch"]';
/** They hold no text that could be undone or copied, and take no key together with Ctrl. */
const withoutText = 'input[type="range"], select';
/** An open menu or a small window beside the page has all its keys for itself. */
const panels = '[role="menu"], [role="listbox"], [role="dialog"]';

/** Whether what has the focus does something with the key by itself. */
function belongsToFocus({ key, target, ctrlKey, metaKey }: KeyboardEvent): boolean {
  if (!(target instanceof Element)) return false;
  if (target.closest(panels)) return true;
  if (isTypingTarget(target)) return !((ctrlKey || metaKey) && target.matches(withoutText));
  return (
    (arrows.includes(key) && target.closest(movers) !== null) ||
    (press.includes(key) && target.closest(buttons) !== null)
  );
}

/**
 * The shortcuts of a page: `onKey` answers whether it did something with the key, and then nothing else does. It hears
 * of none while a window lies over the page, nor of those that a field, a list or a button needs itself.
 */
export function usePageKeys(onKey: (event: KeyboardEvent) => boolean): void {
  const handle = useEffectEvent(onKey);
  useEffect(() => {
    const listen = (event: KeyboardEvent) => {
      if (event.defaultPrevented || event.isComposing || isPageCovered() || belongsToFocus(event)) return;
      if (handle(event)) event.preventDefault();
    };
    window.addEventListener('keydown', listen);
    return () => window.removeEventListener('keydown', listen);
  }, []);
}
