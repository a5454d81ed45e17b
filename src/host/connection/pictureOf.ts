import type { ImageModel } from 'tiktok-live-connector';

export const pictureOf = (image: ImageModel | undefined): string =>
  image?.urlList.find(address => address.startsWith('https:')) ?? '';
