import { api } from '@/core/host/api';
import { hostFetch } from '@/core/host/hostFetch';
import { sharedAnswer, useAnswer } from '@/core/host/sharedAnswer';
import type { GiftCatalogue } from '@/core/model/gifts/giftAnims';
import type { CatalogGift } from './rules';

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

const loadCatalog = sharedAnswer(readCatalog, gifts => gifts !== null);

/** The gifts for overlays; empty until they are there. */
export const useGiftCatalog = (): readonly CatalogGift[] => useAnswer(loadCatalog, noGifts) ?? noGifts;

const noCatalogue: GiftCatalogue = { gifts: [], fromTikTok: false };
const loadGifts = sharedAnswer(api.gifts, ({ gifts, fromTikTok }) => fromTikTok && gifts.length > 0);

/** The gifts for the dashboard, which also tells whether the list is TikTok's own. */
export const useGifts = (): GiftCatalogue => useAnswer(loadGifts, noCatalogue);
