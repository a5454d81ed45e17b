import { useCallback, useEffect, useState } from 'react';

const displayMs = 2600;

export interface Toast {
  text: string;
  /** Told twice, a text is shown as long as a new one. */
  id: number;
}

let lastId = 0;

/** One message at a time, for a moment, or until it is taken back with an empty one. */
export function useToast(): [Toast | null, (text: string) => void] {
  const [toast, setToast] = useState<Toast | null>(null);
  useEffect(() => {
    if (!toast) return;
    const timer = setTimeout(() => setToast(null), displayMs);
    return () => clearTimeout(timer);
  }, [toast]);
  const tell = useCallback((text: string) => setToast(text ? { text, id: ++lastId } : null), []);
  return [toast, tell];
}
