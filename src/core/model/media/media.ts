export type MediaKind = 'video' | 'image' | 'audio';

/** The files that the media library takes, by their extension. */
export const mediaExtensions: Record<MediaKind, readonly string[]> = {
  video: ['mp4', 'webm', 'mov'],
  image: ['png', 'jpg', 'jpeg', 'gif', 'webp'],
  audio: ['mp3', 'wav', 'ogg', 'm4a'],
};

/** What an address leads to, told by the extension before its query. */
export function mediaKindOfUrl(url: string): MediaKind | 'none' {
  const path = url.split('?', 1)[0]!;
  const extension = path.slice(path.lastIndexOf('.') + 1).toLowerCase();
  const kinds = Object.keys(mediaExtensions) as MediaKind[];
  return (path.includes('.') && kinds.find(kind => mediaExtensions[kind].includes(extension))) || 'none';
}

/** One file of the media library. */
export interface MediaFile {
  /** Names the file in requests: the last part of its address. */
  file: string;
  /** As shown; the streamer may change it. */
  name: string;
  /** Empty for none. */
  folder: string;
  kind: MediaKind;
  /** Begins with `/media/`. */
  url: string;
  size: number;
  /** When the file was added. */
  modified: number;
  /** One readable text for each place that uses the file. */
  usedBy: string[];
}

/** A library file that the streamer put into the animation store. */
export interface ShopItem {
  id: string;
  file: string;
  name: string;
  category: string;
  /** In hundredths of a shekel; 0 for free. */
  priceAgorot: number;
  description: string;
}
