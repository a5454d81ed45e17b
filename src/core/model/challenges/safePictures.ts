import type { GiftChallengeList } from './giftChallenges';

/** Overlays load a picture from our own host or safely from outside, or not at all. */
export const safePicture = (image = ''): string => (/^(https:\/\/|\/media\/)/i.test(image) ? image : '');

/** The list with no other pictures, which would keep all of it from being saved; the same one where it has none. */
export function withSafePictures<List>(list: List): List {
  const { items } = (list ?? {}) as Partial<GiftChallengeList>;
  if (!Array.isArray(items)) return list;
  const safe = items.map(item => {
    const { image, rivalImage } = item ?? {};
    const isSafe = [image, rivalImage].every(each => typeof each !== 'string' || safePicture(each) === each);
    return isSafe ? item : { ...item, image: safePicture(image), rivalImage: safePicture(rivalImage) };
  });
  return safe.every((item, place) => item === items[place]) ? list : { ...list, items: safe };
}
