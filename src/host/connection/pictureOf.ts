/*
 * Picks a picture's first https address of bearable length, or an empty string.
 */
import type { ImageModel } from 'tiktok-live-connector';

const longestAddress = 2000;

export const pictureOf = (image: ImageModel | undefined): string =>
  image?.urlList.find(address => address.startsWith('https:') && address.length <= longestAddress) ?? '';
