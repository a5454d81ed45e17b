import './pointerGlow.css';

/** A soft light under the mouse on navigation items and cards. */

let installed = false;

export function trackPointerGlow(): void {
  if (installed) return;
  installed = true;
  let latest: PointerEvent | null = null;

  document.addEventListener(
    'pointermove',
    event => {
      if (event.pointerType !== 'mouse') return;
      if (!latest) requestAnimationFrame(update);
      latest = event;
    },
    { passive: true },
  );

  function update(): void {
    const { target, clientX, clientY } = latest!;
    latest = null;
    const element = target instanceof Element && glowingElement(target);
    if (!element) return;
    const { left, top } = element.getBoundingClientRect();
    element.style.setProperty('--mx', `${Math.round(clientX - left)}px`);
    element.style.setProperty('--my', `${Math.round(clientY - top)}px`);
  }
}

/** Anywhere on a link card it is the card's head that glows. */
const glowingElement = (target: Element): HTMLElement | null =>
  target.closest('.link-card')?.querySelector<HTMLElement>('.card-head') ??
  target.closest<HTMLElement>('.sidebar-item, .catalogue-card');
