/**
 * Tab order isn't computed: stops come in document order, and count as visible where
 * `checkVisibility` is missing.
 */
const stop = ['input', 'select', 'textarea', 'button', 'summary', 'a[href]', '[tabindex]']
  .map(kind => `${kind}:not([disabled], [tabindex="-1"])`)
  .join();

/** Where Tab stops in the box. */
export const keyboardStops = (box: Element): HTMLElement[] =>
  Array.from(box.querySelectorAll<HTMLElement>(stop)).filter(each => each.checkVisibility?.() ?? true);
