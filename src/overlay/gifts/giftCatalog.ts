import { useEffect, useState } from 'react';
import { api } from '@/core/api';
import type { GiftCatalogue } from '@/core/model/giftAnims';
import { hostFetch } from '@/core/translator';
import type { CatalogGift } from './rules';

/** One request for all who ask; `forget` says of an answer that the next one to ask should ask anew. */
function shared<Answer>(ask: () => Promise<Answer>, forget: (answer: Answer) => boolean) {
  let running: Promise<Answer> | null = null;
  return () => {
    running ??= ask().then(answer => {
      if (forget(answer)) running = null;
      return answer;
    });
    return running;
  };
}

function useAnswer<Answer>(load: () => Promise<Answer>, before: Answer): Answer {
  const [answer, setAnswer] = useState(before);
  useEffect(() => {
    let wanted = true;
    void load().then(loaded => {
      if (wanted) setAnswer(loaded);
    });
    return () => {
      wanted = false;
    };
  }, [load]);
  return answer;
}

const noGifts: readonly CatalogGift[] = [];

async function readCatalog(): Promise<readonly CatalogGift[] | null> {
  try {
    const response = await hostFetch('/api/gifts');
    if (!response.ok) return null;
    const { gifts } = await response.json();
    return Array.isArray(gifts) ? gifts.flatMap(readGift) : noGifts;
  } catch {
    return null;
  }
}

function readGift(gift: Record<string, unknown> | null): CatalogGift[] {
  if (typeof gift?.name !== 'string') return [];
  const { name, image, coins } = gift;
  return [{ name, image: typeof image === 'string' ? image : '', coins: Number(coins) || 0 }];
}

const loadCatalog = shared(readCatalog, gifts => gifts === null);

/** The gifts for overlays; empty until they are there. */
export const useGiftCatalog = (): readonly CatalogGift[] => useAnswer(loadCatalog, noGifts) ?? noGifts;

const noCatalogue: GiftCatalogue = { gifts: [], fromTikTok: false };
const loadGifts = shared(api.gifts, ({ gifts, fromTikTok }) => !fromTikTok || gifts.length === 0);

/** The gifts for the dashboard, which also tells whether the list is TikTok's own. */
export const useGifts = (): GiftCatalogue => useAnswer(loadGifts, noCatalogue);
