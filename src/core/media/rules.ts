/** What the media library takes and how it orders things, for the pages and the host alike. */
import { type MediaFile, type MediaKind, mediaExtensions, mediaKindOfUrl } from '../model/media/media';
import { graphemesOf } from '../model/text/textDirection';

/** What a screen lets the streamer pick and upload. */
export type MediaAccept = 'visual' | 'audio' | 'any';

/** 300 MB; a file of exactly this size is taken. */
export const largestMediaFile = 300 * 1024 * 1024;
export const longestMediaName = 120;
export const longestFolderName = 40;

const acceptedKinds: Readonly<Record<MediaAccept, readonly MediaKind[]>> = {
  visual: ['video', 'image'],
  audio: ['audio'],
  any: ['video', 'image', 'audio'],
};

export const kindsForAccept = (accept: MediaAccept): readonly MediaKind[] => acceptedKinds[accept];

export const kindFitsAccept = (kind: MediaKind, accept: MediaAccept): boolean =>
  acceptedKinds[accept].includes(kind);

const fileTypes: Readonly<Record<MediaKind, readonly string[]>> = {
  video: ['video/mp4', 'video/webm', 'video/quicktime'],
  image: ['image/*'],
  audio: ['audio/*'],
};

/** What file choosers offer. */
export function acceptTypes(accept: MediaAccept): string {
  const kinds = acceptedKinds[accept];
  const endings = kinds.flatMap(kind => mediaExtensions[kind]).map(extension => `.${extension}`);
  return [...endings, ...kinds.flatMap(kind => fileTypes[kind])].join();
}

/** By the ending of a name or an address; a bare ending such as `mp4` counts too. */
export function mediaKindOf(nameOrUrl: string): MediaKind | undefined {
  const kind = mediaKindOfUrl(`.${nameOrUrl}`);
  return kind === 'none' ? undefined : kind;
}

/** Of a file on the streamer's computer: its name may hold a question mark, at which an address would end. */
export const mediaKindOfFile = (name: string): MediaKind | undefined =>
  mediaKindOf(name.slice(name.lastIndexOf('.') + 1));

/** Never leaves half an emoji at the end. */
const cut = (text: string, most: number): string => graphemesOf(text).slice(0, most).join('');

export const cleanMediaName = (text: string): string => cut(text.trim(), longestMediaName);

/** The empty text means no folder. */
export const cleanFolderName = (text: string): string =>
  cut(text.replace(/[\p{Cc}/\\]/gu, '').trim(), longestFolderName);

const collator = new Intl.Collator('he', { numeric: true, sensitivity: 'base' });

export const compareNames = (one: string, other: string): number => collator.compare(one, other);

export interface MediaFolder {
  name: string;
  count: number;
}

/** Folders exist through their files; `extra` names those that the streamer has just made and are empty yet. */
export function folderList(files: readonly MediaFile[], extra: readonly string[] = []): MediaFolder[] {
  const counts = new Map<string, number>();
  for (const { folder } of files) if (folder) counts.set(folder, (counts.get(folder) ?? 0) + 1);
  for (const name of extra) if (name && !counts.has(name)) counts.set(name, 0);
  return Array.from(counts, ([name, count]) => ({ name, count })).sort((one, other) =>
    compareNames(one.name, other.name),
  );
}
