import { hostImageUrl } from '@/core/api';
import { LruMap } from './LruMap';

interface Entry {
  picture: HTMLImageElement;
  state: 'loading' | 'ready' | 'failed';
  /** A set, since engines ask anew in every frame with the same callback. */
  waiting: Set<() => void>;
}

/** One for the page: a viewer's face is on several widgets at once. */
const pictures = new LruMap<string, Entry>(160);

/** Through the host, whose copies a canvas may also read. */
const ownAddress = (address: string): string => (/^https:/i.test(address) ? hostImageUrl(address) : address);

/** The picture when it can be drawn. Else it is on its way, and `onSettled` is called once when it is there or has failed. */
export function loadImage(address: string, onSettled?: () => void): HTMLImageElement | null {
  if (!address) return null;
  const entry = pictures.get(address) ?? pictures.set(address, start(address));
  if (entry.state === 'loading' && onSettled) entry.waiting.add(onSettled);
  return entry.state === 'ready' ? entry.picture : null;
}

export const imageFailed = (address: string): boolean => pictures.get(address)?.state === 'failed';

function start(address: string): Entry {
  const picture = new Image();
  const entry: Entry = { picture, state: 'loading', waiting: new Set() };
  const settle = (state: Entry['state']) => {
    entry.state = state;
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
