import { isNowhere, isReachable, keyboardPlace } from '@/core/kit/windows/keyboardPlace';

/** Who has taken an element away may want the keyboard elsewhere, and says so when the page is drawn. */
const patience = 50;

/**
 * A button often goes with what it has done: "start" gives way to "stop", a deleted row is no longer there. Whoever
 * works by keyboard goes on at the same place then; the browser would leave the keyboard nowhere.
 */
export function keepKeyboardPlace(): void {
  let holder: Element | null = null;
  let goBack = () => {};

  const watcher = new MutationObserver(() => {
    if (holder && isReachable(holder)) return;
    watcher.disconnect();
    const goOn = goBack;
    setTimeout(() => {
      if (isNowhere()) goOn();
    }, patience);
  });

  document.addEventListener('focusin', ({ target }) => {
    watcher.disconnect();
    if (!(target instanceof Element) || !target.matches(':focus-visible')) return;
    holder = target;
    goBack = keyboardPlace(target);
    watcher.observe(target, { attributeFilter: ['disabled'] });
    // Only what stands around it: a page's other changes are none of its business.
    for (let box = target.parentElement; box; box = box.parentElement)
      watcher.observe(box, { childList: true });
  });
  // Whoever clicks beside everything has put the keyboard down, and may have scrolled far away by the time that it goes.
  document.addEventListener('pointerdown', ({ target }) => {
    if (!holder?.contains(target as Node)) watcher.disconnect();
  });
}
