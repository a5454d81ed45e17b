import { useEffect, useRef } from 'react';

const jumpEvent = 'tavro:look-glow';

/** Brings the glow settings into sight. Whoever hosts them on a tab or in a dialog shows them first. */
export function jumpToGlow(): void {
  window.dispatchEvent(new Event(jumpEvent));
  requestAnimationFrame(() => {
    const group = document.querySelector('[data-look-glow]');
    if (!group) return;
    const section = group.closest('details');
    if (section) section.open = true;
    const still = matchMedia('(prefers-reduced-motion: reduce)').matches;
    group.scrollIntoView({ block: 'start', behavior: still ? 'auto' : 'smooth' });
    const near = { outline: '2px solid var(--accent)', outlineOffset: '2px' };
    group.animate(
      [near, { ...near, offset: 0.4 }, { outline: '2px solid transparent', outlineOffset: '6px' }],
      1200,
    );
  });
}

/** For the host of the look settings: `show` is called whenever somebody wants to see the glow. */
export function useLookGlowJump(show: () => void): void {
  const latest = useRef(show);
  useEffect(() => {
    latest.current = show;
  });
  useEffect(() => {
    const listen = () => latest.current();
    window.addEventListener(jumpEvent, listen);
    return () => window.removeEventListener(jumpEvent, listen);
  }, []);
}
