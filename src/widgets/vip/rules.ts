import type { VipPlay } from '@/core/model/events/events';
import { type MediaKind, mediaKindOfUrl } from '@/core/model/media/media';

const usualMs = 6000;
const longestMs = 90_000;

/** What is played of an entrance; `failed` tells that its file couldn't be. */
export function vipMedia({ media }: Pick<VipPlay, 'media'>, failed: boolean): MediaKind | 'none' {
  const kind = mediaKindOfUrl(media);
  return failed && kind !== 'image' ? 'none' : kind;
}

/** When an entrance is over, should its file not end before. */
export const vipEndMs = (media: MediaKind | 'none'): number =>
  media === 'video' || media === 'audio' ? longestMs : usualMs;
