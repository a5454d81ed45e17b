import { hostImageUrl } from '@/core/host/api';
import { LruMap } from '@/core/LruMap';

interface Entry {
  picture: HTMLImageElement;
  state: 'loading' | 'ready' | 'failed';
  failedAt: number;
  /** A set, since engines ask anew in every frame with the same callback. */
  waiting: Set<() => void>;
}

/** One for the page: a viewer's face is on several widgets at once. */
const pictures = new LruMap<string, Entry>(160);

/** A stream lasts for hours, and many a picture is missing only while the line is down. */
export const askAgainMs = 60_000;

/** Through the host, whose copies a canvas may also read. */
const ownAddress = (address: string): string => (/^https:/i.test(address) ? hostImageUrl(address) : address);

/**
 * The picture when it can be drawn. Else it is on its way, and `onSettled` is called once when it is there or has
 * failed. One that has failed is asked for again after a minute, by whoever then wants it.
 */
export function loadImage(address: string, onSettled?: () => void): HTMLImageElement | null {
  if (!address) return null;
  const known = pictures.get(address);
  const spent = known?.state === 'failed' && Date.now() - known.failedAt >= askAgainMs;
  const entry = known && !spent ? known : pictures.set(address, start(address));
  if (entry.state === 'loading' && onSettled) entry.waiting.add(onSettled);
  return entry.state === 'ready' ? entry.picture : null;
}

export const imageFailed = (address: string): boolean => pictures.get(address)?.state === 'failed';

function start(address: string): Entry {
  const picture = new Image();
  const entry: Entry = { picture, state: 'loading', failedAt: 0, waiting: new Set() };
  const settle = (state: Entry['state']) => {
    entry.state = state;
    entry.failedAt = Date.now();
    const waiting = [...entry.waiting];
    entry.waiting.clear();
    for (const tell of waiting) tell();
  };
  picture.src = ownAddress(address);
  // Ready only when it is decoded: the first drawing would otherwise hold up a frame.
  picture.decode().then(
    () => settle('ready'),
    () => settle('failed'),
  );
  return entry;
}
