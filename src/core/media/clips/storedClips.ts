import { isRecord } from '@/core/model/data/parseRecord';
import { browserStore } from '../../browser/storage';
import { mediaKindOf } from '../rules';
import type { ClipInfo } from './probeClip';

const key = 'tavro.clipInfo.v2';
const olderKey = 'tavro.clipInfo.v1';
const mostClips = 500;
/** Of the five million characters that all pages of the program have together. */
const mostCharacters = 3_000_000;

export type ClipEntry = readonly [url: string, info: ClipInfo];

/** What was found out on earlier visits, oldest first. */
export function readStoredClips(): ClipEntry[] {
  browserStore.write(olderKey, null);
  return Object.entries(browserStore.readRecord(key) ?? {}).flatMap(([url, value]) => {
    if (!isRecord(value) || typeof value.t !== 'string' || typeof value.d !== 'number') return [];
    return [[url, { thumb: value.t, duration: value.d, failed: false }] as const];
  });
}

/** Keeps the newest of them, as many as there is room for. */
export function storeClips(entries: Iterable<ClipEntry>): void {
  const kept = [...entries].filter(isWorthKeeping).slice(-mostClips);
  let characters = 0;
  let first = kept.length;
  while (first > 0) {
    const [url, { thumb }] = kept[first - 1]!;
    characters += url.length + thumb.length + 40;
    if (characters > mostCharacters) break;
    first--;
  }
  // Other things may have filled the storage: then fewer have to do.
  for (let clips = kept.slice(first); ; clips = clips.slice(Math.ceil(clips.length / 2))) {
    if (write(clips) || clips.length === 0) return;
  }
}

const isWorthKeeping = ([url, { failed }]: ClipEntry): boolean =>
  !failed && url.startsWith('/media/') && mediaKindOf(url) !== 'image';

function write(clips: readonly ClipEntry[]): boolean {
  const stored = Object.fromEntries(
    clips.map(([url, { thumb, duration }]) => [url, { t: thumb, d: duration }]),
  );
  return browserStore.writeJson(key, stored);
}
