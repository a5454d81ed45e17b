import './tooltips.css';

/**
 * One tooltip for the whole dashboard. A component only sets `data-tip` to the text, and `data-tip-pos="below"` where
 * nothing should be covered above.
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
    if (next === anchor) return;
    if (next) showTooltip(next);
    else hideTooltip();
  });
  document.addEventListener('focusin', ({ target }) => {
    const next = anchorOf(target);
    if (next && next === target && next.matches(':focus-visible')) showTooltip(next);
  });
  document.addEventListener('focusout', hideTooltip);
  document.addEventListener('pointerdown', hideTooltip, true);
  document.addEventListener('scroll', hideTooltip, { capture: true, passive: true });
  document.documentElement.addEventListener('pointerleave', hideTooltip);
  window.addEventListener('blur', hideTooltip);

  new MutationObserver(() => {
    if (!anchor) return;
    if (!anchor.isConnected || !anchor.dataset.tip) hideTooltip();
    else if (anchor.dataset.tip !== layer.textContent) showTooltip(anchor);
  }).observe(document.body, { subtree: true, childList: true, attributeFilter: ['data-tip'] });
}

export function showTooltip(element: HTMLElement): void {
  const text = element.dataset.tip;
  if (!text) {
    hideTooltip();
    return;
  }
  anchor = element;
  layer.textContent = text;
  layer.hidden = false;

  const box = element.getBoundingClientRect();
  const { offsetWidth: width, offsetHeight: height } = layer;
  const above = box.top - gap - height;
  const below = Math.min(box.bottom + gap, window.innerHeight - edge - height);
  const top = element.dataset.tipPos === 'below' || above < edge ? below : above;
  const centred = box.left + (box.width - width) / 2;
  const left = Math.max(edge, Math.min(centred, window.innerWidth - edge - width));
  layer.style.transform = `translate(${Math.round(left)}px, ${Math.round(top)}px)`;
}

export function hideTooltip(): void {
  anchor = null;
  layer.hidden = true;
}
