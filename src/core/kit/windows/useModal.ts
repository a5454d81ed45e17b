import { type RefObject, useEffect, useState } from 'react';
import { isTypingTarget } from './isTypingTarget';
import { keyboardPlace } from './keyboardPlace';
import { keyboardStops } from './keyboardStops';
import { isKeptEscape, useKeyLayer } from './keyLayers';

const inputs = ['input', 'select', 'textarea', 'button'];
const firstStop = inputs.map(kind => `${kind}:not([disabled], .modal-close, [tabindex="-1"])`).join();

/**
 * For a window over the page: it holds the keyboard until it goes, and gives the focus back then. `data-autofocus`
 * marks who has the focus first. What closes or empties itself by Escape carries `data-keeps-escape`; with
 * `typingKeepsEscape` every field that takes text does.
 */
export function useModal(
  box: RefObject<HTMLElement | null>,
  onEscape: () => void,
  typingKeepsEscape = false,
): void {
  const [before] = useState(() => document.activeElement);
  useEffect(() => {
    const inside = box.current!;
    // It may have gone with the window that this one follows, which has given the focus back by now.
    const owner = before?.isConnected ? before : document.activeElement;
    // It may also go while the window is open, as a free place does when something is put there.
    const giveBack = owner && keyboardPlace(owner);
    const marked = inside.querySelector<HTMLElement>('[data-autofocus]');
    (marked ?? inside.querySelector<HTMLElement>(firstStop))?.focus();
    // None, or one that can't be seen, such as the input behind an upload button.
    if (!inside.contains(document.activeElement)) inside.focus();
    return () => giveBack?.();
  }, [before, box]);

  const onKey = (event: KeyboardEvent): boolean => {
    if (event.key === 'Tab') return goRound(box.current!, event.shiftKey);
    if (event.key !== 'Escape' || isKeptEscape(event)) return false;
    if (typingKeepsEscape && isTypingTarget(event.target)) return false;
    onEscape();
    return true;
  };
  useKeyLayer(true, onKey, true);
}

/** Moves the focus from one end of the box to the other; false where the browser finds the next stop itself. */
function goRound(box: HTMLElement, backwards: boolean): boolean {
  const stops = keyboardStops(box);
  const [first, last] = [stops[0], stops.at(-1)];
  const at = document.activeElement;
  const outside = at === box || !box.contains(at);
  // The focus may be on something that is no stop itself, such as an open menu's entry.
  const onward = backwards ? Node.DOCUMENT_POSITION_PRECEDING : Node.DOCUMENT_POSITION_FOLLOWING;
  const goesOn = !outside && stops.some(stop => at!.compareDocumentPosition(stop) & onward);
  if (!first || !last || goesOn) return false;
  (backwards ? last : first).focus();
  return true;
}
