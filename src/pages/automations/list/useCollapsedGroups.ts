/*
 * Keeps the names of closed groups in a state that is read from browserStore once and written back
 * after each change.
 */
import { useCallback, useEffect, useState } from 'react';
import { browserStore } from '@/core/browser/storage';

const storageKey = 'tavro-desk.actions.collapsed';

/** The closed groups, which this computer remembers, and how to close or open one. */
export function useCollapsedGroups(): [ReadonlySet<string>, (name: string, collapsed: boolean) => void] {
  const [collapsed, setCollapsed] = useState<ReadonlySet<string>>(
    () => new Set(browserStore.readTexts(storageKey)),
  );
  const collapse = useCallback((name: string, closed: boolean) => {
    setCollapsed(before => {
      // A copy is needed: React skips the render if it gets the same set back.
      const next = new Set(before);
      if (closed) next.add(name);
      else next.delete(name);
      return next;
    });
  }, []);
  useEffect(() => {
    browserStore.writeJson(storageKey, [...collapsed]);
  }, [collapsed]);
  return [collapsed, collapse];
}
