import { useSyncExternalStore } from 'react';

/** A value that the whole page shares. It is replaced, never changed in place. */
export interface PageStore<T> {
  get: () => T;
  set: (value: T) => void;
  subscribe: (listener: () => void) => () => void;
}

export function createPageStore<T>(value: T): PageStore<T> {
  const listeners = new Set<() => void>();
  return {
    get: () => value,
    set: next => {
      value = next;
      for (const listener of listeners) listener();
    },
    subscribe: listener => {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  };
}

export const usePageStore = <T>(store: PageStore<T>): T => useSyncExternalStore(store.subscribe, store.get);
