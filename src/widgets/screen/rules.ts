import type { ActionPlay } from '@/core/model/events/events';
import { type MediaKind, mediaKindOfUrl } from '@/core/model/media/media';

/** What is drawn and heard of a play's file. Texts bring none, and a preview stays silent. */
export function shownMedia(
  { kind, url }: Pick<ActionPlay, 'kind' | 'url'>,
  preview: boolean,
): MediaKind | 'none' {
  const media = kind === 'media' ? mediaKindOfUrl(url) : 'none';
  return media === 'audio' && preview ? 'none' : media;
}

const usualMs = 6000;
const longestMs = 300_000;

export interface PlayEnd {
  /** The play is over when its file is. */
  withMedia: boolean;
  /** When it is over in any case. */
  afterMs: number;
}

export function playEnd({ duration }: Pick<ActionPlay, 'duration'>, media: MediaKind | 'none'): PlayEnd {
  if (duration > 0) return { withMedia: false, afterMs: duration * 1000 };
  const withMedia = media === 'video' || media === 'audio';
  return { withMedia, afterMs: withMedia ? longestMs : usualMs };
}
