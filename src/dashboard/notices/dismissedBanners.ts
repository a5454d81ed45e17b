import { useState } from 'react';
import { browserStore } from '@/core/browser/storage';

const storageKey = 'tavro.notices.dismissed';

/** The banners that the streamer has closed, remembered across reloads. */
export function useDismissedBanners(): [
  dismissed: readonly string[],
  dismiss: (key: string, current: readonly string[]) => void,
] {
  const [dismissed, setDismissed] = useState<readonly string[]>(() => browserStore.readTexts(storageKey));
  // Keys of banners that no longer exist are forgotten, or the list would grow with every update.
  const dismiss = (key: string, current: readonly string[]) => {
    const next = [...dismissed.filter(old => old !== key && current.includes(old)), key];
    setDismissed(next);
    browserStore.writeJson(storageKey, next);
  };
  return [dismissed, dismiss];
}
