/** Whether it is still there and can have the keyboard. */
export const isReachable = (element: Element): boolean =>
  element.isConnected && !element.matches(':disabled');

/** Whether a key would reach nothing on the page. */
export function isNowhere(): boolean {
  const at = document.activeElement;
  return !at || at === document.body || !isReachable(at);
}

/**
 * Remembers where an element stands. What is answered gives the keyboard back to it, or, once it has gone or is off, to
 * what has taken its place: a button itself, and of a row or a card the whole, so that a second Enter does nothing that
 * nobody asked for.
 */
export function keyboardPlace(element: Element): () => void {
  const trail: { box: HTMLElement; earlier: Element[] }[] = [];
  for (let at = element; at.parentElement && at.parentElement !== document.body; at = at.parentElement) {
    const siblings = Array.from(at.parentElement.children);
    trail.push({ box: at.parentElement, earlier: siblings.slice(0, siblings.indexOf(at)).reverse() });
  }
  return () => {
    if (takesKeyboard(element) || !isNowhere()) return;
    trail.some(({ box, earlier }) => {
      if (!box.isConnected) return false;
      const before = earlier.find(each => each.parentElement === box);
      const there = before ? before.nextElementSibling : box.firstElementChild;
      // The page would jump to the edge of a long list, whose end is in sight already.
      return (there !== null && takesKeyboard(there)) || takesKeyboard(box, { preventScroll: true });
    });
  };
}

function takesKeyboard(element: Element, how?: FocusOptions): boolean {
  if (!(element instanceof HTMLElement) || element.contains(document.body)) return false;
  if (!isReachable(element)) return false;
  element.focus(how);
  if (document.activeElement !== element && !element.matches('button, input, select, textarea')) {
    element.tabIndex = -1;
    element.focus(how);
  }
  return document.activeElement === element;
}
