import { useCallback, useSyncExternalStore } from 'react';
import { hostFetch } from '@/core/host/hostFetch';
import { isRecord } from '@/core/model/data/parseRecord';
import type { TikTokAnim } from '@/core/model/gifts/giftAnims';
import {
  type AnimState,
  animStates,
  type CropBox,
  type GiftAnimState,
  isAnimId,
  nextAskMs,
  readCropBox,
  unknownAnim,
} from './rules';

/** One for each animation, however many views of the page show it. */
interface Entry {
  known: GiftAnimState;
  listeners: Set<() => void>;
  /** While a request runs, or waits for its time. */
  busy: boolean;
  asks: number;
  /** Requests made only because the box was still missing. */
  boxAsks: number;
}

const entries = new Map<string, Entry>();

function subscribe(id: string, listener: () => void): () => void {
  let entry = entries.get(id);
  if (!entry) {
    entry = { known: unknownAnim, listeners: new Set(), busy: false, asks: 0, boxAsks: 0 };
    entries.set(id, entry);
  }
  const { known, listeners, boxAsks, busy } = entry;
  listeners.add(listener);
  const settled = known.state !== null && nextAskMs(known, 0, boxAsks) === null;
  if (!busy && !settled) void ask(id, entry);
  return () => {
    listeners.delete(listener);
  };
}

async function ask(id: string, entry: Entry): Promise<void> {
  entry.busy = true;
  entry.asks++;
  const { state, box, packed } = await askHost(id);
  if (state !== entry.known.state || box) entry.known = { state, box: box ?? entry.known.box, packed };
  for (const listener of [...entry.listeners]) listener();

  const wait = entry.listeners.size ? nextAskMs(entry.known, entry.asks, entry.boxAsks) : null;
  if (wait === null) return rest(id, entry);
  if (entry.known.state === 'ready') entry.boxAsks++;
  setTimeout(() => (entry.listeners.size ? void ask(id, entry) : rest(id, entry)), wait);
}

/** What isn't ready is forgotten once nobody looks any more, so that a later view starts afresh. */
function rest(id: string, entry: Entry): void {
  entry.busy = false;
  if (!entry.listeners.size && entry.known.state !== 'ready') entries.delete(id);
}

async function askHost(id: string): Promise<GiftAnimState> {
  let response: Response;
  try {
    response = await hostFetch(`/api/gift-anim/${id}.json`, { cache: 'no-store' });
  } catch {
    // The host is starting again; the animation may well be there in a moment.
    return { ...unknownAnim, state: 'pending' };
  }
  const answer: unknown = response.ok ? await response.json().catch(() => null) : null;
  if (!isRecord(answer)) return { ...unknownAnim, state: 'missing' };
  const state = animStates.find(each => each === answer.state) ?? 'missing';
  const packed = isRecord(answer.packed) ? (answer.packed as unknown as TikTokAnim) : null;
  return { state, box: readCropBox(answer.box), packed };
}

function useAnim<Part>(id: string | null | undefined, pick: (known: GiftAnimState) => Part): Part {
  const valid = isAnimId(id) ? id : null;
  return useSyncExternalStore(
    useCallback(listener => (valid ? subscribe(valid, listener) : () => {}), [valid]),
    () => pick((valid && entries.get(valid)?.known) || unknownAnim),
  );
}

/** How far the host is with an animation; it is asked again until it has an answer that lasts. */
export const useGiftAnimState = (id: string | null | undefined): AnimState =>
  useAnim(id, ({ state }) => state);

export const useGiftAnimBox = (id: string | null | undefined): CropBox | null =>
  useAnim(id, ({ box }) => box);

/** How an animation is packed that nobody has converted; `GiftAnimVideo` plays both kinds. */
export const useGiftAnimPacked = (id: string | null | undefined): TikTokAnim | null =>
  useAnim(id, ({ packed }) => packed);
