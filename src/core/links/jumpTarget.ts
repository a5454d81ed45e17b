import { useEffect } from 'react';
import { windowStore } from '../browser/storage';
import type { Route } from '../routes';
import { flashAnchor } from './flashAnchor';

/** What another page is asked to show: it travels through the session storage, since the jump changes the page. */
export interface JumpTarget {
  /** Of the element. */
  id: string;
  /** What the page may want to know besides; for a game its kind. */
  detail?: string;
}

const storageKey = 'tavro.jump';
/** The page draws itself first. */
const arriveMs = 80;
/** A card whose code is still on its way is waited for so long. */
const longestWaitMs = 3000;

/** Shows an element of a dashboard page: `jumpTo('settings', 'import')`. */
export function jumpTo(route: Route, id: string, detail?: string): void {
  const address = `#/${route}`;
  if (location.hash === address && flashAnchor(id)) return;
  windowStore.writeJson(storageKey, { id, detail });
  // The page that is open already may still have to draw it.
  if (location.hash === address) awaitTarget();
  else location.hash = address;
}

export function readJumpTarget(): JumpTarget | null {
  const { id, detail } = windowStore.readRecord(storageKey) ?? {};
  if (typeof id !== 'string') return null;
  return typeof detail === 'string' ? { id, detail } : { id };
}

/** What came along with a jump to this element that is on its way. */
export function jumpDetail(id: string): string | undefined {
  const target = readJumpTarget();
  return target?.id === id ? target.detail : undefined;
}

const forgetJumpTarget = () => windowStore.write(storageKey, null);

/** Shows the target as soon as it is there; answers how to stop waiting. */
function awaitTarget(): (() => void) | undefined {
  const target = readJumpTarget();
  if (!target) return;
  const giveUpAt = performance.now() + longestWaitMs;
  const arrive = () => {
    if (flashAnchor(target.id) || performance.now() >= giveUpAt) forgetJumpTarget();
    else timer = setTimeout(arrive, arriveMs);
  };
  let timer = setTimeout(arrive, arriveMs);
  return () => clearTimeout(timer);
}

/** Stands on every page, in the frame: once the page is there, it shows what a jump asked for. */
export const useJumpTarget = (): void => useEffect(awaitTarget, []);
