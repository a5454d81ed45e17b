import type { GiftEvent } from '@/core/model/events/events';
import type { CatalogueGift } from '@/core/model/gifts/giftAnims';
import { giftKey } from '@/core/model/gifts/giftKey';

/** Pictures of gifts that the streamer wrote by hand: out of the list of all gifts, or of the first one that is sent. */
export function giftPictures(listed: () => readonly CatalogueGift[]) {
  const known = new Map<string, string>();
  return {
    of(gift: string): string {
      const key = giftKey(gift);
      if (!key) return '';
      let picture = known.get(key);
      if (picture === undefined) {
        picture = listed().find(({ name, image }) => image && giftKey(name) === key)?.image ?? '';
        known.set(key, picture);
      }
      return picture;
    },
    learn({ gift, image }: GiftEvent): void {
      if (image && known.get(giftKey(gift)) === '') known.set(giftKey(gift), image);
    },
  };
}
