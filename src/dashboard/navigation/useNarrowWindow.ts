import { useSyncExternalStore } from 'react';

/** Where the sidebar shows icons alone; the same width stands in its style. */
const narrow = '(max-width: 1180px)';

const subscribe = (listener: () => void) => {
  const query = matchMedia(narrow);
  query.addEventListener('change', listener);
  return () => query.removeEventListener('change', listener);
};

export const useNarrowWindow = (): boolean =>
  useSyncExternalStore(subscribe, () => matchMedia(narrow).matches);
