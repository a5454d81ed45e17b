/** What OBS tells each of its sources. */
type ActiveChange = CustomEvent<{ active?: boolean } | null>;

let isInactive = false;

/**
 * Whether no scene on air has this source of OBS, so that viewers don't hear it. In studio mode it may be visible all
 * the same, in the preview of the next scene.
 */
export const isOffAir = (): boolean => document.hidden || isInactive;

/** Calls back at each change, for as long as the page is open. */
export function watchOffAir(onChange: () => void): void {
  let last = isOffAir();
  const look = () => {
    if (isOffAir() === last) return;
    last = !last;
    onChange();
  };
  document.addEventListener('visibilitychange', look);
  addEventListener('obsSourceActiveChanged', event => {
    isInactive = (event as ActiveChange).detail?.active === false;
    look();
  });
}
