/*
 * Shares one layer element among all elements with a tip, and remembers in anchor which of them it
 * belongs to. Listeners on the document find the anchor from the event's target, then show or hide
 * the layer; an observer keeps it in step when the anchor goes or its text changes.
 * installTooltips must run first, as the other functions write to the layer.
 */
import './tooltips.css';

/**
 * One tooltip for the whole dashboard. A component only sets `data-tip` to the text, and `data-tip-pos` where nothing
 * should be covered above: `below`, or `beside` in a column of icons.
 */

const edge = 8;
const gap = 8;

let layer: HTMLElement;
let anchor: HTMLElement | null = null;

const anchorOf = (target: EventTarget | null): HTMLElement | null =>
  target instanceof Element ? target.closest<HTMLElement>('[data-tip]') : null;

export function installTooltips(): void {
  if (layer) return;
  layer = document.createElement('div');
  layer.className = 'tip';
  layer.setAttribute('role', 'tooltip');
  layer.dir = 'auto';
  layer.hidden = true;
  document.body.append(layer);

  document.addEventListener('pointerover', ({ target }) => {
    const next = anchorOf(target);
    // Moving between children of the same anchor changes nothing.
    if (next === anchor) return;
    if (next) showTooltip(next);
    else hideTooltip();
  });
  document.addEventListener('focusin', ({ target }) => {
    // Only the anchor's own keyboard focus counts, not that of something inside it.
    const next = anchorOf(target);
    if (next && next === target && next.matches(':focus-visible')) showTooltip(next);
  });
  document.addEventListener('focusout', hideTooltip);
  document.addEventListener('pointerdown', hideTooltip, true);
  // Scroll events of inner boxes don't bubble, so they are caught on the way down.
  document.addEventListener('scroll', hideTooltip, { capture: true, passive: true });
  document.documentElement.addEventListener('pointerleave', hideTooltip);
  window.addEventListener('blur', hideTooltip);

  // An element that is removed may send no event that would hide its tip. Writing the layer's text
  // sets this off once more, but by then the texts are equal and it ends there.
  new MutationObserver(() => {
    if (!anchor) return;
    if (!anchor.isConnected || !anchor.dataset.tip) hideTooltip();
    else if (anchor.dataset.tip !== layer.textContent) showTooltip(anchor);
  }).observe(document.body, { subtree: true, childList: true, attributeFilter: ['data-tip'] });
}

function showTooltip(element: HTMLElement): void {
  const text = element.dataset.tip;
  if (!text) {
    hideTooltip();
    return;
  }
  anchor = element;
  layer.textContent = text;
  // Shown before it is measured: a hidden layer has no size.
  layer.hidden = false;

  const box = element.getBoundingClientRect();
  const { offsetWidth: width, offsetHeight: height } = layer;
  const { tipPos } = element.dataset;
  let top = box.top - gap - height;
  let left = box.left + (box.width - width) / 2;
  if (tipPos === 'beside') {
    top = box.top + (box.height - height) / 2;
    left = document.documentElement.dir === 'rtl' ? box.left - gap - width : box.right + gap;
  } else if (tipPos === 'below' || top < edge) {
    // With the anchor from 20 to 52 and a tip 24 high, above would be 20 - 8 - 24 = -12, less than
    // 8, so it goes to 52 + 8 = 60.
    top = Math.min(box.bottom + gap, window.innerHeight - edge - height);
  }
  // The left edge wins when the tip is wider than the window.
  left = Math.max(edge, Math.min(left, window.innerWidth - edge - width));
  layer.style.transform = `translate(${Math.round(left)}px, ${Math.round(top)}px)`;
}

function hideTooltip(): void {
  anchor = null;
  layer.hidden = true;
}
