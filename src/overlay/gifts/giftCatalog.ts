import { useSyncExternalStore } from 'react';
import { api } from '@/core/host/api';
import { hostFetch } from '@/core/host/hostFetch';
import { sharedAnswer, useAnswer } from '@/core/host/sharedAnswer';
import type { GiftCatalogue } from '@/core/model/gifts/giftAnims';
import { notify } from '@/core/notify';
import type { CatalogGift } from './rules';

const noGifts: readonly CatalogGift[] = [];
const retryMs = 2000;
const unlistedMs = 15_000;

let known = { text: '', gifts: noGifts };
let isAsking = false;
const listeners = new Set<() => void>();

function subscribe(listener: () => void): () => void {
  listeners.add(listener);
  if (!isAsking) void askUntilListed();
  return () => void listeners.delete(listener);
}

/**
 * Before the first live room the host has a list of its own, in which most pictures are missing. An overlay that was
 * open by then shows them as soon as TikTok's list is there.
 */
async function askUntilListed(): Promise<void> {
  isAsking = true;
  for (;;) {
    const wait = await readCatalog();
    if (wait === null) return;
    await new Promise(resolve => setTimeout(resolve, wait));
    if (listeners.size > 0) continue;
    isAsking = false;
    return;
  }
}

/** Answers when to ask again; null once the list is there to stay. */
async function readCatalog(): Promise<number | null> {
  try {
    const response = await hostFetch('/api/gifts');
    if (!response.ok) return retryMs;
    const text = await response.text();
    const { gifts, fromTikTok } = JSON.parse(text);
    if (text !== known.text) {
      known = { text, gifts: Array.isArray(gifts) ? gifts.flatMap(readGift) : noGifts };
      notify(listeners);
    }
    return fromTikTok ? null : unlistedMs;
  } catch {
    return retryMs;
  }
}

function readGift(gift: Record<string, unknown> | null): CatalogGift[] {
  if (typeof gift?.name !== 'string') return [];
  const { name, image, coins } = gift;
  return [{ name, image: typeof image === 'string' ? image : '', coins: Number(coins) || 0 }];
}

/** The gifts for overlays; empty until they are there. */
export const useGiftCatalog = (): readonly CatalogGift[] =>
  useSyncExternalStore(subscribe, () => known.gifts);

const noCatalogue: GiftCatalogue = { gifts: [], fromTikTok: false };
const loadGifts = sharedAnswer(api.gifts, ({ gifts, fromTikTok }) => fromTikTok && gifts.length > 0);

/** The gifts for the dashboard, which also tells whether the list is TikTok's own. */
export const useGifts = (): GiftCatalogue => useAnswer(loadGifts, noCatalogue);
