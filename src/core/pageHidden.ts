/**
 * Whether nobody can see the page: OBS hides the source, or the window is minimised. Frame loops, clocks and stages all
 * ask here, so that whatever else can hide a page is made known in this one place.
 */
export const isPageHidden = (): boolean => document.hidden;

/** Calls back at each change; the answer ends the watch. */
export function watchPageHidden(onChange: () => void): () => void {
  document.addEventListener('visibilitychange', onChange);
  return () => document.removeEventListener('visibilitychange', onChange);
}
