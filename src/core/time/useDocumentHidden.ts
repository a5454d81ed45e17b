/*
 * Follows `isPageHidden`, so the component also renders again when `tellPageAway` changes the
 * answer.
 */
import { useSyncExternalStore } from 'react';
import { isPageHidden, watchPageHidden } from './pageHidden';

export const useDocumentHidden = (): boolean =>
  useSyncExternalStore(watchPageHidden, isPageHidden, () => false);
