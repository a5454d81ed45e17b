import { useState } from 'react';

const storageKey = 'tavro.notices.dismissed';

/** The banners that the streamer has closed, remembered across reloads. */
export function useDismissedBanners(): [
  dismissed: readonly string[],
  dismiss: (key: string, current: readonly string[]) => void,
] {
  const [dismissed, setDismissed] = useState(read);
  // Keys of banners that no longer exist are forgotten, or the list would grow with every update.
  const dismiss = (key: string, current: readonly string[]) => {
    const next = [...dismissed.filter(old => old !== key && current.includes(old)), key];
    setDismissed(next);
    try {
      localStorage.setItem(storageKey, JSON.stringify(next));
    } catch {
      // Closed until the next reload, then.
    }
  };
  return [dismissed, dismiss];
}

function read(): readonly string[] {
  try {
    const keys: unknown = JSON.parse(localStorage.getItem(storageKey) ?? '[]');
    return Array.isArray(keys) && keys.every(key => typeof key === 'string') ? keys : [];
  } catch {
    return [];
  }
}
