import type { Helpers, Innertube } from 'youtubei.js';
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

/** Loading it takes a quarter of the program's start, and most streams never ask for a song. */
const loadLibrary = () => import('youtubei.js');
type Library = Awaited<ReturnType<typeof loadLibrary>>;

/** Begins to talk to YouTube only at the first search, and anew after one that failed. */
export function youTube(): SongSource {
  let client: Promise<Innertube> | null = null;

  async function ask<Answer>(
    work: (youTube: Innertube, library: Library) => Promise<Answer>,
  ): Promise<Answer> {
    const library = await loadLibrary();
    client ??= library.Innertube.create({
      retrieve_player: false,
      fetch: (input, options) => fetch(input, { ...options, signal: AbortSignal.timeout(longestMs) }),
    });
    try {
      return await work(await client, library);
    } catch (error) {
      client = null;
      throw error;
    }
  }

  return {
    // Should it fail, the first search tells.
    prepare: () => void loadLibrary().catch(() => {}),

    find: query =>
      ask(async (youTube, library) => {
        const linked = videoInLink(query);
        if (linked) {
          const { basic_info: info } = await youTube.getBasicInfo(linked);
          return info.is_live || !info.title ? null : song(linked, info.title, info.duration ?? 0);
        }
        const { results } = await youTube.search(query, { type: 'video' });
        return results.map(result => readResult(result, library)).find(found => found !== null) ?? null;
      }),
  };
}

/** YouTube lists its videos in an older and a newer form. */
function readResult(result: Helpers.YTNode, { YTNodes }: Library): FoundSong | null {
  if (!result.is(YTNodes.Video, YTNodes.LockupView)) return null;
  const [videoId, title] = result.is(YTNodes.Video)
    ? [result.video_id, result.title]
    : [result.content_id, result.metadata?.title];
  const { seconds } = result.duration;
  // What is live or still to come has no length, and no end: nobody else's song would ever come.
  return videoId && title && seconds > 0 ? song(videoId, title.toString(), seconds) : null;
}

const song = (videoId: string, title: string, seconds: number): FoundSong => ({
  videoId,
  title: cutText(title, longestTitle),
  seconds,
});
