import './flashAnchor.css';

/** Content that loads late above the element may push it away again. */
const lookAgainMs = [350, 800, 1500];
/** In pixels. */
const tolerance = 24;
const flashMs = 1600;

/** From here on the streamer decides what is in view. */
const handsOn = ['wheel', 'touchmove', 'pointerdown', 'keydown'];

let stopFlashing: (() => void) | undefined;

/** Tab goes on in the element that was led to, and not where the streamer came from. */
export function focusAnchor(element: HTMLElement): void {
  if (!element.hasAttribute('tabindex')) element.tabIndex = -1;
  element.focus({ preventScroll: true });
}

/**
 * Brings an element to the top of the view, or one of many to its middle, and lets it flash. False when there is none
 * with this id.
 */
export function flashAnchor(id: string, place: 'top' | 'middle' = 'top'): boolean {
  const element = document.getElementById(id);
  if (!element) return false;
  stopFlashing?.();
  const show = () =>
    element.scrollIntoView({ block: place === 'top' ? 'start' : 'center', behavior: 'instant' });
  show();
  const shownAt = distanceFromTop(element);
  if (place === 'top') focusAnchor(element);

  const timers = lookAgainMs.map(ms =>
    setTimeout(() => {
      const away = distanceFromTop(element) - (place === 'top' ? 0 : shownAt);
      if (element.isConnected && Math.abs(away) > tolerance) show();
    }, ms),
  );
  const leaveAlone = () => timers.forEach(clearTimeout);
  for (const type of handsOn) window.addEventListener(type, leaveAlone, { capture: true, passive: true });

  element.classList.remove('jump-flash');
  // Laid out without the class once, the animation begins anew.
  void element.offsetWidth;
  element.classList.add('jump-flash');
  const stop = () => {
    leaveAlone();
    clearTimeout(end);
    for (const type of handsOn) window.removeEventListener(type, leaveAlone, true);
    element.classList.remove('jump-flash');
    stopFlashing = undefined;
  };
  const end = setTimeout(stop, flashMs);
  stopFlashing = stop;
  return true;
}

/** From the top of what scrolls the element, which in the dashboard isn't the window. */
function distanceFromTop(element: HTMLElement): number {
  const { top } = element.getBoundingClientRect();
  for (let box = element.parentElement; box; box = box.parentElement) {
    if (/auto|scroll/.test(getComputedStyle(box).overflowY)) return top - box.getBoundingClientRect().top;
  }
  return top;
}
