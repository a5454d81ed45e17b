import type { Song } from './live';

/** A song as one line: its title, and who sings it where that is known. */
export const musicTitle = ({ title, artist }: Pick<Song, 'title' | 'artist'>): string =>
  artist ? `${title} · ${artist}` : title;

/** Its picture: its own, else that of its video; empty for none. */
export const musicCover = ({ cover, videoId }: Pick<Song, 'cover' | 'videoId'>, large = false): string =>
  cover ||
  (videoId
    ? `https://i.ytimg.com/vi/${encodeURIComponent(videoId)}/${large ? 'hqdefault' : 'mqdefault'}.jpg`
    : '');
