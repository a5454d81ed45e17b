/** What OBS tells each of its sources. */
type ActiveChange = CustomEvent<{ active?: boolean } | null>;

let isInactive = false;

/**
 * Whether this is a source of OBS that no scene on air has, so that viewers don't see it. In studio mode it may be visible
 * all the same, in the preview of the next scene.
 */
export const isOffAir = (): boolean => 'obsstudio' in globalThis && (document.hidden || isInactive);

/** Calls back at each change; the answer ends it. */
export function watchOffAir(onChange: () => void): () => void {
  let last = isOffAir();
  const look = () => {
    if (isOffAir() === last) return;
    last = !last;
    onChange();
  };
  const hear = (event: Event) => {
    isInactive = (event as ActiveChange).detail?.active === false;
    look();
  };
  document.addEventListener('visibilitychange', look);
  addEventListener('obsSourceActiveChanged', hear);
  return () => {
    document.removeEventListener('visibilitychange', look);
    removeEventListener('obsSourceActiveChanged', hear);
  };
}
