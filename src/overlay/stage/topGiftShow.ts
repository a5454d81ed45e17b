/*
 * Holds one gift for the whole page outside React, and the hook reads it as an external store.
 * Each widget that shows it sets a timer for what is left of its 15 seconds, and the first to fire
 * clears it for all.
 */
import { useEffect, useSyncExternalStore } from 'react';
import type { TopGiftShow } from '@/core/model/events/events';

/** A gift that the streamer tries out on the overlay: every top gift widget of the page shows it for a while. */
export interface ShownTopGift extends TopGiftShow {
  at: number;
}

export const topGiftShowMs = 15_000;

let shown: ShownTopGift | null = null;
const listeners = new Set<() => void>();

function put(show: ShownTopGift | null): void {
  shown = show;
  for (const listener of [...listeners]) listener();
}

export const showTopGift = (show: TopGiftShow): void => put({ ...show, at: Date.now() });

export function subscribeTopGiftShow(listener: () => void): () => void {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

export function useTopGiftShow(): ShownTopGift | null {
  const show = useSyncExternalStore(subscribeTopGiftShow, () => shown);
  const current = show && Date.now() - show.at < topGiftShowMs ? show : null;
  useEffect(() => {
    if (!current) return;
    const timer = setTimeout(
      () => {
        // Another gift may have been put since, or another widget's timer may have cleared this
        // one; only the gift that this timer was set for ends here.
        if (shown === current) put(null);
      },
      current.at + topGiftShowMs - Date.now(),
    );
    return () => clearTimeout(timer);
  }, [current]);
  return current;
}
