import { extname, posix } from 'node:path';
import { z } from 'zod';
import type { TikTokAnim } from '@/core/model/gifts/giftAnims';
import { unzip } from './unzip';

const mostBytes = 100 * 1024 * 1024;

const size = z.number().positive();
const region = z.tuple([z.number().min(0), z.number().min(0), size, size]);
/** How a packed video is described beside it; an archive can hold another one for wide screens. */
const descriptionShape = z.object({
  path: z.string().optional(),
  w: size,
  h: size,
  videoW: size,
  videoH: size,
  rgbFrame: region,
  aFrame: region,
});
type Description = z.infer<typeof descriptionShape>;

export interface UnpackedAnim {
  details: Omit<TikTokAnim, 'id' | 'sound'>;
  video: Buffer;
  /** With its dot. */
  videoType: string;
}

const videoTypes = ['.mp4', '.webm'];

/**
 * The packed video in a file as TikTok delivers it to the live program: an archive with a video and a description of
 * what lies where in its frames. Null for anything else. All that we know of these files stands here.
 */
export function unpackAnim(file: Buffer): UnpackedAnim | null {
  try {
    const files = unzip(file, mostBytes);
    const videos = [...files.keys()].filter(name => videoTypes.includes(extname(name).toLowerCase()));
    for (const [name, content] of files) {
      if (extname(name).toLowerCase() !== '.json') continue;
      for (const { path, w, h, videoW, videoH, rgbFrame, aFrame } of descriptionsIn(
        JSON.parse(String(content)),
      )) {
        const wanted = path === undefined ? videos[0] : posix.join(posix.dirname(name), path);
        const video = wanted !== undefined && videos.includes(wanted) && files.get(wanted);
        if (!video) continue;
        const details = { w, h, videoW, videoH, rgb: rgbFrame, alpha: aFrame };
        return { details, video, videoType: extname(wanted).toLowerCase() };
      }
    }
  } catch {
    // Not an archive, or a damaged one.
  }
  return null;
}

/** At the top or within, as one for each way of holding the phone. */
function descriptionsIn(value: unknown, depth = 0): Description[] {
  const { data } = descriptionShape.safeParse(value);
  if (data) return [data];
  if (typeof value !== 'object' || value === null || depth > 3) return [];
  return Object.values(value).flatMap(inner => descriptionsIn(inner, depth + 1));
}
