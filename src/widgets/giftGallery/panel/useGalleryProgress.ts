/*
 * Asks the host for its state once, when the component mounts, and hands back the gallery found in
 * its stats, or null until a usable one has arrived.
 */
import { useEffect, useState } from 'react';
import { readHost } from '@/core/host/hostRequest';
import { isRecord } from '@/core/model/data/parseRecord';
import type { GalleryState } from '@/core/model/gifts/gallery';

export type GalleryProgress = Pick<GalleryState, 'gifts' | 'tiktokSignals'>;

/** How the week stood when the panel was opened; null while that isn't known. */
export function useGalleryProgress(): GalleryProgress | null {
  const [progress, setProgress] = useState<GalleryProgress | null>(null);
  useEffect(() => {
    // Cleared on unmount, so an answer that comes later sets no state.
    let wanted = true;
    void readHost('/api/state').then(({ stats }) => {
      const gallery = isRecord(stats) ? stats.gallery : null;
      if (wanted && isRecord(gallery) && isRecord(gallery.gifts))
        setProgress(gallery as unknown as GalleryProgress);
    });
    return () => {
      wanted = false;
    };
  }, []);
  return progress;
}
