import { Innertube, YTNodes } from 'youtubei.js';
import { cutText } from '@/core/model/text/textDirection';
import { type FoundSong, longestTitle, type SongSource } from './songs';

/** The video that a link leads to; null for anything that is no such link. */
export function videoInLink(text: string): string | null {
  const url = URL.canParse(text.trim()) ? new URL(text.trim()) : null;
  const host = url?.hostname.replace(/^(www|m|music)\./, '');
  const video =
    host === 'youtu.be'
      ? url!.pathname.slice(1)
      : host === 'youtube.com'
        ? (url!.searchParams.get('v') ?? url!.pathname.match(/^\/(?:shorts|embed|live)\/([^/]+)/)?.[1])
        : null;
  return video && /^[\w-]{11}$/.test(video) ? video : null;
}

/** Other requests wait for this one. */
const longestMs = 15_000;

/** Begins to talk to YouTube only at the first search, and anew after one that failed. */
export function youTube(): SongSource {
  let client: Promise<Innertube> | null = null;

  async function ask<Answer>(work: (youTube: Innertube) => Promise<Answer>): Promise<Answer> {
    client ??= Innertube.create({
      retrieve_player: false,
      fetch: (input, options) => fetch(input, { ...options, signal: AbortSignal.timeout(longestMs) }),
    });
    try {
      return await work(await client);
    } catch (error) {
      client = null;
      throw error;
    }
  }

  return {
    find: query =>
      ask(async youTube => {
        const linked = videoInLink(query);
        if (linked) {
          const { basic_info: info } = await youTube.getBasicInfo(linked);
          return info.is_live || !info.title ? null : song(linked, info.title, info.duration ?? 0);
        }
        const { results } = await youTube.search(query, { type: 'video' });
        // A live stream has no end: nobody else's song would ever come.
        const found = results.filterType(YTNodes.Video).find(video => !video.is_live && !video.is_upcoming);
        return found ? song(found.video_id, found.title.toString(), found.duration.seconds) : null;
      }),
  };
}

const song = (videoId: string, title: string, seconds: number): FoundSong => ({
  videoId,
  title: cutText(title, longestTitle),
  seconds,
});
