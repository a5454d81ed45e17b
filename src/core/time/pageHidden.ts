import { notify } from '../notify';

/**
 * Whether nobody can see the page: OBS hides the source, or the window is minimised. Frame loops, clocks and stages all
 * ask here, so that whatever else can hide a page is made known in this one place.
 */
export const isPageHidden = (): boolean => document.hidden || away;

/** Calls back at each change; the answer ends the watch. */
export function watchPageHidden(onChange: () => void): () => void {
  document.addEventListener('visibilitychange', onChange);
  watchers.add(onChange);
  return () => {
    document.removeEventListener('visibilitychange', onChange);
    watchers.delete(onChange);
  };
}

const watchers = new Set<() => void>();
let away = false;

/** For the application's window: it runs on at full speed while it is hidden, so its document never says that it is. */
export function tellPageAway(next: boolean): void {
  if (next === away) return;
  away = next;
  notify(watchers);
}
