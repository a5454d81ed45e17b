/**
 * The block or bar that slides to the chosen option of every segmented control and tab list. The kit draws it; here
 * it is measured.
 */

const controls = '.seg, .tabs';
const chosen = ':scope > [aria-pressed="true"], :scope > [aria-selected="true"]';

/** The first placement is no movement: only from then on does the indicator slide. */
const settleMs = 60;

const watched = new WeakSet<Element>();
let sizes: ResizeObserver | undefined;

export function installIndicators(): void {
  if (sizes) return;
  sizes = new ResizeObserver(entries => {
    for (const { target } of entries) {
      if (target.isConnected) {
        placeIndicator(target as HTMLElement);
      } else {
        sizes!.unobserve(target);
        watched.delete(target);
      }
    }
  });
  watchIndicators(document.body);

  new MutationObserver(changes => {
    for (const { type, target, addedNodes } of changes) {
      if (type === 'attributes') {
        const control = target.parentElement;
        if (control?.matches(controls)) placeIndicator(control);
      }
      for (const node of addedNodes) if (node instanceof HTMLElement) watchIndicators(node);
    }
  }).observe(document.body, {
    subtree: true,
    childList: true,
    attributeFilter: ['aria-pressed', 'aria-selected'],
  });
}

/** Looks after the element, if it is such a control, and after all inside it. */
export function watchIndicators(element: HTMLElement): void {
  const inside = element.querySelectorAll<HTMLElement>(controls);
  for (const control of element.matches(controls) ? [element, ...inside] : inside) {
    if (watched.has(control)) continue;
    watched.add(control);
    sizes?.observe(control);
    placeIndicator(control);
  }
}

export function placeIndicator(control: HTMLElement): void {
  const option = control.querySelector<HTMLElement>(chosen);
  if (!option) {
    control.removeAttribute('data-ind');
    return;
  }
  // Hidden for now; it is measured when the control gets its size.
  if (!option.offsetWidth) return;
  control.style.setProperty('--ind-x', `${option.offsetLeft}px`);
  control.style.setProperty('--ind-w', `${option.offsetWidth}px`);
  if (control.hasAttribute('data-ind')) return;
  control.setAttribute('data-ind', '');
  setTimeout(() => control.setAttribute('data-ind-ready', ''), settleMs);
}
