import { createContext, useContext, useSyncExternalStore } from 'react';
import { notify } from '../notify';
import { isPageHidden, watchPageHidden } from './pageHidden';

/**
 * How much may move in a view:
 * - `moving`: everything.
 * - `resting`: nothing has happened on the stream for a while. What only decorates stands; what tells something, such
 *   as a clock, goes on.
 * - `paused`: nobody can see the page.
 * - `still`: the stage is a picture, in which no time passes.
 *
 * The hooks for time know this by themselves. Engines outside React ask `isPaused` and `isResting`.
 */
export type Motion = 'moving' | 'resting' | 'paused' | 'still';

/** When the stage around a view became a still picture; null while time passes. */
export const StillAtContext = createContext<number | null>(null);

/** For a sample that runs by the clock: in a still it is drawn for this moment, and the hooks for time answer it. */
export const useStillAt = (): number | null => useContext(StillAtContext);

export function useMotion(): Motion {
  const still = useStillAt() !== null;
  const ofPage = useSyncExternalStore(watchPage, pageMotion);
  return still ? 'still' : ofPage;
}

const pageMotion = (): Motion => (isPageHidden() ? 'paused' : resting ? 'resting' : 'moving');

function watchPage(onChange: () => void): () => void {
  const unwatch = [watchPageHidden(onChange), watchResting(onChange)];
  return () => {
    for (const end of unwatch) end();
  };
}

let resting = false;
const listeners = new Set<() => void>();

export const isResting = (): boolean => resting;

/** Only an overlay's page ever rests; it says so itself. */
export function setResting(next: boolean): void {
  if (next === resting) return;
  resting = next;
  notify(listeners);
}

export function watchResting(onChange: () => void): () => void {
  listeners.add(onChange);
  return () => {
    listeners.delete(onChange);
  };
}
