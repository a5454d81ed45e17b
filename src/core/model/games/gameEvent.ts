import type { GiftEvent, LiveEvent } from '../events/events';

/** What games hear of. */
export type GameEvent = Exclude<LiveEvent, GiftEvent | { type: 'viewers' }> | GameGift;

/**
 * The room reports a repeated gift while it is still growing. `count` is only what is new, so that it can be added
 * up, and `total` all gifts of the streak so far.
 */
export interface GameGift extends GiftEvent {
  total: number;
  /** Names the streak; no other one ever has the same. */
  streak: string;
}

/** What is new of it, in coins. */
export const giftCoins = (gift: GameGift): number => gift.coins * gift.count;

/**
 * Whether a streak comes to be worth so many coins with this event: true once for each streak, at the moment when it
 * happens. Never for 0, which stands for "gifts do nothing".
 */
export const giftReaches = ({ coins, count, total }: GameGift, least: number): boolean =>
  least > 0 && coins * total >= least && coins * (total - count) < least;
