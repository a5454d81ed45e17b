import type { Song } from '@/core/model/live/live';

/** What a search has found, before it stands in the queue. */
export type FoundSong = Pick<Song, 'videoId' | 'title' | 'artist' | 'cover' | 'seconds' | 'track'> & {
  explicit?: boolean;
};

/** Where songs are found: by their name, or by a link to them. */
export interface SongSource {
  /** Gets ready for the first search, before anybody waits for it. */
  prepare?(): void;
  /** Null when there is none. Throws when the search itself doesn't work. */
  find(query: string): Promise<FoundSong | null>;
}

export const longestTitle = 200;
