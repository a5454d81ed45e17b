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
    const changed = new Set<HTMLElement>();
    for (const { target } of entries) {
      if (target.isConnected) {
        changed.add((target.matches(controls) ? target : target.parentElement) as HTMLElement);
      } else {
        sizes!.unobserve(target);
        watched.delete(target);
      }
    }
    changed.forEach(placeIndicator);
  });
  watchIndicators(document.body);

  new MutationObserver(changes => {
    for (const { type, target, addedNodes } of changes) {
      // An option that goes moves the others too, though none of them changes size.
      const control = (type === 'attributes' ? target.parentElement : target) as HTMLElement | null;
      if (control?.matches(controls)) placeIndicator(control);
      for (const node of addedNodes) if (node instanceof HTMLElement) watchIndicators(node);
    }
  }).observe(document.body, {
    subtree: true,
    childList: true,
    attributeFilter: ['aria-pressed', 'aria-selected'],
  });
}

/**
 * Looks after the element, if it is such a control, and after all inside it. The options are watched too: a count that
 * grows moves those after it, though the control keeps its size.
 */
function watchIndicators(element: HTMLElement): void {
  const parts = `:is(${controls}), :is(${controls}) > *`;
  const inside = element.querySelectorAll<HTMLElement>(parts);
  for (const part of element.matches(parts) ? [element, ...inside] : inside) {
    if (watched.has(part)) continue;
    watched.add(part);
    sizes?.observe(part);
    if (part.matches(controls)) placeIndicator(part);
  }
}

function placeIndicator(control: HTMLElement): void {
  const option = control.querySelector<HTMLElement>(chosen);
  if (!option) {
    control.removeAttribute('data-ind');
    return;
  }
  // Hidden for now; it is measured when the control gets its size.
  if (!option.offsetWidth) return;
  control.style.setProperty('--ind-x', `${option.offsetLeft}px`);
  control.style.setProperty('--ind-y', `${option.offsetTop}px`);
  control.style.setProperty('--ind-w', `${option.offsetWidth}px`);
  control.style.setProperty('--ind-h', `${option.offsetHeight}px`);
  if (control.hasAttribute('data-ind')) return;
  control.setAttribute('data-ind', '');
  setTimeout(() => control.setAttribute('data-ind-ready', ''), settleMs);
}
