/** How gifts become cards, and how the cards wait for each other. A pure step: a queue goes in, the next one comes out. */

import type { ChatUser, LiveAlert } from '@/core/model/events/events';
import { giftKey } from '@/core/model/gifts/giftKey';
import type { LastGift } from '@/core/model/live/stats';

/** The moment of one gift, or of a combo that one viewer sends. */
export interface LastGiftCard {
  /** Gifts with the same key merge: who sent it, and what. */
  key: string;
  user: ChatUser;
  gift: string;
  image: string;
  anim?: string;
  /** The coins of one. */
  unit: number;
  count: number;
  /** Counts the cards of a widget; 0 for the one that stands there before the first gift. */
  n: number;
  /** How many later gifts were merged into it. */
  bumps: number;
  /** It was a big gift when it came. */
  big: boolean;
  demo?: true;
  /** It had its moment, and stands there again: nothing of it moves. */
  seen?: true;
}

export type NewGift = Omit<LastGiftCard, 'n' | 'bumps' | 'big' | 'seen'>;

export interface LastGiftQueue {
  mode: 'queue' | 'newest';
  holdMs: number;
  merge: boolean;
  minCoins: number;
  maxQueue: number;
  bigCoins: number;
  interrupt: boolean;
  stay: boolean;
}

export interface LastGiftQueueState {
  showing: LastGiftCard | null;
  /** When the showing card came up, or was last bumped. */
  shownAt: number;
  /** Waiting, the next one first. */
  queue: readonly LastGiftCard[];
  /** What was given last. A great gift passes those that wait, and still stands there when they have gone. */
  latest: LastGiftCard | null;
  /** The last number given to a card. */
  seq: number;
}

export const emptyLastGiftQueue: LastGiftQueueState = {
  showing: null,
  shownAt: 0,
  queue: [],
  latest: null,
  seq: 0,
};

const wholeCount = (count: number): number => Math.max(1, Math.floor(count));

export const cardTotal = ({ unit, count }: Pick<LastGiftCard, 'unit' | 'count'>): number =>
  Math.max(0, Math.floor(unit)) * wholeCount(count);

export type LastGiftTier = 1 | 2 | 3 | 4 | 5;

/** How large the moment of a gift is. */
export function lastGiftTier(card: Pick<LastGiftCard, 'unit' | 'count'>): LastGiftTier {
  const total = cardTotal(card);
  if (total >= 3000) return 5;
  if (total >= 500) return 4;
  if (total >= 100) return 3;
  return total >= 20 ? 2 : 1;
}

// ---- From the stream ------------------------------------------------------------------------------------

const shownCount = /\s*×\s*\d+\s*$/;

const giftName = ({ gift, text }: { gift?: string; text: string }): string =>
  gift ?? text.replace(shownCount, '');

export const handedKey = ({ id, uid, name }: ChatUser, gift: string): string =>
  `${id || uid || name}|${giftKey(gift)}`;

export function cardFromAlert(alert: LiveAlert): NewGift | null {
  const { kind, user, coins, image = '', anim } = alert;
  if (kind !== 'gift' || alert.count === undefined) return null;
  const count = Math.max(1, alert.count);
  const gift = giftName(alert);
  const unit = Math.round(coins / count);
  return { key: handedKey(user, gift), user, gift, image, unit, count, ...(anim && { anim }) };
}

/** What stands there before the first gift: the last one that the stream knows of. */
export function cardFromLastStat(last: LastGift): LastGiftCard {
  const { user, image, coins, anim } = last;
  const count = Math.max(1, last.count || 1);
  const unit = Math.round((coins || 0) / count);
  return {
    key: 'last',
    user,
    gift: giftName(last),
    image,
    unit,
    count,
    n: 0,
    bumps: 0,
    big: false,
    ...(anim && { anim }),
  };
}

// ---- The queue ------------------------------------------------------------------------------------------

const mergesWith = (card: NewGift, other: LastGiftCard | null | undefined): other is LastGiftCard =>
  other?.key === card.key && Boolean(other.demo) === Boolean(card.demo);

function mergeLastGift({ seen: _, ...card }: LastGiftCard, gift: NewGift): LastGiftCard {
  const anim = card.anim ?? gift.anim;
  return {
    ...card,
    count: card.count + wholeCount(gift.count),
    bumps: card.bumps + 1,
    ...(anim && { anim }),
  };
}

/** Whoever gave much is never passed over, so big cards alone may make the queue longer than it should be. */
function trimLastGiftQueue(queue: LastGiftCard[], longest: number): LastGiftCard[] {
  const trimmed = [...queue];
  while (trimmed.length > Math.floor(longest)) {
    const oldestSmall = trimmed.findIndex(({ big }) => !big);
    if (oldestSmall < 0) break;
    trimmed.splice(oldestSmall, 1);
  }
  return trimmed;
}

export function pushLastGift(
  state: LastGiftQueueState,
  gift: NewGift,
  settings: LastGiftQueue,
  now: number,
): LastGiftQueueState {
  const { showing, queue } = state;
  const newest = settings.mode === 'newest';

  const lastWaiting = queue.at(-1);
  if (settings.merge && !newest && mergesWith(gift, lastWaiting)) {
    const latest = mergeLastGift(lastWaiting, gift);
    return { ...state, queue: [...queue.slice(0, -1), latest], latest };
  }
  if (settings.merge && queue.length === 0 && mergesWith(gift, showing)) {
    const latest = mergeLastGift(showing, gift);
    return { ...state, showing: latest, shownAt: now, latest };
  }

  const total = cardTotal(gift);
  if (total < settings.minCoins) return state;

  const seq = state.seq + 1;
  const card: LastGiftCard = {
    ...gift,
    count: wholeCount(gift.count),
    n: seq,
    bumps: 0,
    big: total >= Math.max(1, settings.bigCoins),
  };
  const given = { latest: card, seq };
  if (newest || !showing) return { showing: card, shownAt: now, queue: newest ? [] : queue, ...given };

  const holdsItsPlace = showing.big && cardTotal(showing) >= total;
  if (settings.interrupt && card.big && !holdsItsPlace)
    return { showing: card, shownAt: now, queue, ...given };

  const firstSmall = card.big ? queue.findIndex(({ big }) => !big) : -1;
  const place = firstSmall < 0 ? queue.length : firstSmall;
  const waiting = [...queue.slice(0, place), card, ...queue.slice(place)];
  return { ...state, queue: trimLastGiftQueue(waiting, settings.maxQueue), ...given };
}

const shortestHoldMs = 1500;
const holdFactors: Record<LastGiftTier, number> = { 1: 1, 2: 1, 3: 1.15, 4: 1.35, 5: 1.6 };
/** From so many waiting cards on, each is shown for a shorter time. */
const crowd = 3;

export function lastGiftHold(card: LastGiftCard, holdMs: number, waiting: number): number {
  const hold = Math.max(shortestHoldMs, holdMs) * holdFactors[lastGiftTier(card)];
  return waiting >= crowd ? Math.max(shortestHoldMs, hold * 0.6) : hold;
}

/** When the showing card has to go; null while it may stay. */
export function lastGiftDueAt(
  { showing, shownAt, queue, latest }: LastGiftQueueState,
  { holdMs, stay }: LastGiftQueue,
): number | null {
  if (!showing || (queue.length === 0 && stay && showing.n === latest?.n)) return null;
  return shownAt + lastGiftHold(showing, holdMs, queue.length);
}

/** What stands there once every gift had its moment. */
const standing = ({ latest }: LastGiftQueueState, { stay }: LastGiftQueue): LastGiftCard | null =>
  stay && latest ? { ...latest, seen: true } : null;

/** Nothing goes on, and the next gift comes at once. */
export const stopLastGift = (state: LastGiftQueueState, settings: LastGiftQueue): LastGiftQueueState => ({
  ...state,
  showing: standing(state, settings),
  shownAt: 0,
  queue: [],
});

export function advanceLastGift(
  state: LastGiftQueueState,
  settings: LastGiftQueue,
  now: number,
): LastGiftQueueState {
  const dueAt = lastGiftDueAt(state, settings);
  if (dueAt === null || now < dueAt) return state;
  const [next = standing(state, settings), ...queue] = state.queue;
  return { ...state, showing: next, shownAt: now, queue };
}
