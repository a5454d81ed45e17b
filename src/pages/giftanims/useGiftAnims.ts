import { useCallback, useState } from 'react';
import { useReload } from '@/core/browser/useReload';
import { api } from '@/core/host/api';
import { stabilize } from '@/core/live/stabilize';
import type { GiftAnimView } from '@/core/model/gifts/giftAnims';

const loadEveryMs = 30_000;

/** What the host knows of the gifts' animations. A load that fails leaves what is there. */
export function useGiftAnims() {
  const [{ view, failed }, setLoaded] = useState<{ view: GiftAnimView | null; failed: boolean }>({
    view: null,
    failed: false,
  });
  const load = useCallback(async () => {
    const next = await api.giftAnims();
    // Hundreds of cards: only those that have changed are drawn anew.
    setLoaded(known => ({ view: next ? stabilize(known.view, next) : known.view, failed: !next }));
  }, []);
  useReload(load, loadEveryMs);
  return { view, failed, load };
}
