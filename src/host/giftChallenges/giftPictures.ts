import type { GiftEvent } from '@/core/model/events/events';
import type { CatalogueGift } from '@/core/model/gifts/giftAnims';

const keyOf = (name: string): string => name.trim().toLowerCase();

/** Pictures of gifts that the streamer wrote by hand: out of the list of all gifts, or of the first one that is sent. */
export function giftPictures(listed: () => readonly CatalogueGift[]) {
  const known = new Map<string, string>();
  return {
    of(gift: string): string {
      const key = keyOf(gift);
      if (!key) return '';
      let picture = known.get(key);
      if (picture === undefined) {
        picture = listed().find(({ name, image }) => image && keyOf(name) === key)?.image ?? '';
        known.set(key, picture);
      }
      return picture;
    },
    learn({ gift, image }: GiftEvent): void {
      if (image && known.get(keyOf(gift)) === '') known.set(keyOf(gift), image);
    },
  };
}
