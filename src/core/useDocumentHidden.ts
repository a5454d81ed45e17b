/*
 * Tells a component whether the document itself is hidden, and renders it again at each
 * `visibilitychange`.
 */
import { useSyncExternalStore } from 'react';

/**
 * Stands outside the hook to stay the same function; a new one at each render would make React
 * subscribe again.
 */
const subscribe = (listener: () => void) => {
  document.addEventListener('visibilitychange', listener);
  return () => document.removeEventListener('visibilitychange', listener);
};

export const useDocumentHidden = (): boolean =>
  useSyncExternalStore(
    subscribe,
    () => document.hidden,
    () => false,
  );
