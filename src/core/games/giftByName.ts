import { giftKey } from '@/core/model/gifts/giftKey';
import type { CatalogueGift } from '../model/gifts/giftAnims';

/** Names are compared as streamers type them: in any letter case, with blanks around. */
export function giftByName(gifts: readonly CatalogueGift[], name: string): CatalogueGift | undefined {
  const wanted = giftKey(name);
  return wanted ? gifts.find(gift => gift.name.toLowerCase() === wanted) : undefined;
}

/** Empty when the gift or its picture isn't known. */
export const giftImageByName = (gifts: readonly CatalogueGift[], name: string): string =>
  giftByName(gifts, name)?.image ?? '';
