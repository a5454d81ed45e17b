import { useCallback, useState } from 'react';
import { useReload } from '@/core/browser/useReload';
import { readHost } from '@/core/host/hostRequest';

/** How it stands with reading the streamer's gift gallery from TikTok. */
export interface GallerySyncStatus {
  /** This program can read it. */
  available: boolean;
  /** What is in the way, or `syncing`; any other text once it is in order. */
  state: 'login' | 'no-user' | 'error' | 'syncing' | (string & {});
  /** When it was last read; 0 for never. */
  syncedAt: number;
  error: string;
  gifts: number;
  lit: number;
  league: string;
}

const askEveryMs = 10_000;

/** The newest answer, and how to ask at once; with `true` the host reads the gallery anew. */
export function useGallerySync(): [GallerySyncStatus | null, (readAnew?: boolean) => Promise<void>] {
  const [status, setStatus] = useState<GallerySyncStatus | null>(null);
  const refresh = useCallback(async (readAnew = false) => {
    const answer = readAnew
      ? await readHost('/api/gallery-sync/refresh', { method: 'POST' })
      : await readHost('/api/gallery-sync');
    // Whatever went wrong: the last one stays, and it is asked again.
    if (typeof answer.state === 'string') setStatus(answer as unknown as GallerySyncStatus);
  }, []);
  useReload(refresh, askEveryMs);
  return [status, refresh];
}
