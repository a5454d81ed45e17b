import { useCallback, useEffect, useState } from 'react';

const storageKey = 'tavro-desk.actions.collapsed';

function read(): string[] {
  try {
    const names: unknown = JSON.parse(localStorage.getItem(storageKey) ?? '');
    return Array.isArray(names) && names.every(name => typeof name === 'string') ? names : [];
  } catch {
    return [];
  }
}

/** The closed groups, which this computer remembers, and how to close or open one. */
export function useCollapsedGroups(): [ReadonlySet<string>, (name: string, collapsed: boolean) => void] {
  const [collapsed, setCollapsed] = useState<ReadonlySet<string>>(() => new Set(read()));
  const collapse = useCallback((name: string, closed: boolean) => {
    setCollapsed(before => {
      const next = new Set(before);
      if (closed) next.add(name);
      else next.delete(name);
      return next;
    });
  }, []);
  useEffect(() => {
    try {
      localStorage.setItem(storageKey, JSON.stringify([...collapsed]));
    } catch {
      // Then they are closed as long as the page is there.
    }
  }, [collapsed]);
  return [collapsed, collapse];
}
