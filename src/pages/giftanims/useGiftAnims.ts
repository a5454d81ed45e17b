import { useCallback, useState } from 'react';
import { api } from '@/core/api';
import type { GiftAnimView } from '@/core/model/gifts/giftAnims';
import { stabilize } from '@/core/stabilize';
import { useReload } from '@/core/useReload';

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
