import { createReadStream } from 'node:fs';
import { extname } from 'node:path';
import { mediaKindOfFile } from '@/core/media/rules';
import type { MediaService } from '../media/service';
import type { FindFile } from './findInFolder';
import type { ForeignMedia } from './foreignSetup';
import type { OpenAddress } from './openAddress';

export type Origin = 'copied' | 'downloaded' | 'reused';

interface Options {
  library: MediaService;
  /** What earlier imports have brought, by the file's key. */
  urls: Readonly<Record<string, string>>;
  find: FindFile | null;
  open: OpenAddress | null;
  signal: AbortSignal;
}

const libraryFolder = 'TikFinity';

/** Puts a file into the media library, from wherever it can be had; null when that is nowhere. */
export async function bringMedia(
  media: ForeignMedia,
  { library, urls, find, open, signal }: Options,
): Promise<{ url: string; origin: Origin } | null> {
  const known = Object.hasOwn(urls, media.key) ? urls[media.key] : undefined;
  if (known && library.has(known)) return { url: known, origin: 'reused' };

  const take = async (bytes: Parameters<MediaService['add']>[0], ending: string, origin: Origin) => {
    const name = nameOf(media).replace(/\.[a-z\d]{2,4}$/i, '') + ending;
    const added = await library.add(bytes, { name, folder: libraryFolder });
    return typeof added === 'string' ? null : { url: added.url, origin };
  };

  const file = find?.(media);
  const copied = file && (await take(createReadStream(file, { signal }), extname(file), 'copied'));
  if (copied || !open || !media.address || signal.aborted) return copied || null;

  const opened = await open(media.address, signal);
  return opened && take(opened.bytes, endingOf(media, opened.type), 'downloaded');
}

export const nameOf = ({ names, kind }: ForeignMedia): string => names[0] ?? kind;

const endingsByType: readonly (readonly [RegExp, string])[] = [
  [/^image\//, '.png'],
  [/^audio\//, '.mp3'],
  [/^video\//, '.mp4'],
];

/** The library tells by the content what a file really is; it only wants to know whether to expect a film or a sound. */
function endingOf({ address, kind }: ForeignMedia, type: string): string {
  const ending = extname(new URL(address).pathname);
  if (ending && mediaKindOfFile(ending)) return ending;
  return endingsByType.find(([pattern]) => pattern.test(type))?.[1] ?? (kind === 'audio' ? '.mp3' : '.mp4');
}
