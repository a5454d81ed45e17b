import type { GiftEvent } from '@/core/model/events/events';
import type { CatalogueGift } from '@/core/model/gifts/giftAnims';
import { giftKey } from '@/core/model/gifts/giftKey';

/** Pictures of gifts that the streamer wrote by hand: out of the list of all gifts, or of the first one that is sent. */
export function giftPictures(listed: () => readonly CatalogueGift[]) {
  const known = new Map<string, string>();
  const find = (key: string, gifts = listed()) =>
    gifts.find(({ name, image }) => image && giftKey(name) === key)?.image ?? '';
  return {
    of(gift: string): string {
      const key = giftKey(gift);
      if (!key) return '';
      let picture = known.get(key);
      if (picture === undefined) {
        picture = find(key);
        known.set(key, picture);
      }
      return picture;
    },
    /** Our own list lacks most pictures, and TikTok's comes with a live room. Answers whether it has brought a missing one. */
    findMissing(): boolean {
      const missing = [...known].flatMap(([key, picture]) => (picture ? [] : [key]));
      if (missing.length === 0) return false;
      const gifts = listed();
      for (const key of missing) known.set(key, find(key, gifts));
      return missing.some(key => known.get(key));
    },
    learn({ gift, image }: GiftEvent): void {
      if (image && known.get(giftKey(gift)) === '') known.set(giftKey(gift), image);
    },
  };
}
