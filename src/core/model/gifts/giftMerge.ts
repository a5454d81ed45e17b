/** Gifts as lists show them: one growing line for a viewer who sends the same gift again and again. */
import type { ChatUser, LiveAlert } from '../events/events';

export type CountedGift = LiveAlert & { count: number };

/** Whether a list of gifts takes the alert in. */
export const isCountedGift = (alert: LiveAlert): alert is CountedGift =>
  alert.kind === 'gift' && typeof alert.count === 'number' && !alert.replayed;

/** The gift's name in an alert's text, "Rose" of "Rose ×5". */
export function giftNameOf(alert: Pick<LiveAlert, 'text'>): string {
  const end = alert.text.lastIndexOf(' ×');
  return (end > 0 ? alert.text.slice(0, end) : alert.text).trim();
}

export interface GiftCombo {
  /** Stays the same while the combo grows. */
  key: string;
  /** The newest alert's id: it changes with everything that joins. */
  id: number;
  user: ChatUser;
  gift: string;
  image: string;
  count: number;
  coins: number;
  big: boolean;
  at: number;
  /** How many alerts it is made of. */
  hits: number;
}

export interface MergeOptions {
  minCoins: number;
  /** The longest pause that still continues a combo. */
  windowMs: number;
  bigCoins: number;
  max: number;
}

const senderKey = ({ id, name }: ChatUser, gift: string): string => `${id || name}|${gift.toLowerCase()}`;

/**
 * The combos of these alerts, newest first. `at` is the moment at which the caller first saw the alert. `earlier` are
 * those of alerts that the caller no longer has; they grow on.
 */
export function mergeGiftCombos(
  items: readonly { alert: LiveAlert; at: number }[],
  { minCoins, windowMs, bigCoins, max }: MergeOptions,
  earlier: readonly GiftCombo[] = [],
): GiftCombo[] {
  const combos = earlier.map(combo => ({ ...combo }));
  const newest = new Map<string, GiftCombo>();
  for (const combo of combos) {
    const sender = senderKey(combo.user, combo.gift);
    // The newest stand first.
    if (!newest.has(sender)) newest.set(sender, combo);
  }
  for (const { alert, at } of [...items].sort((a, b) => a.alert.id - b.alert.id)) {
    if (!isCountedGift(alert) || alert.coins < minCoins) continue;
    const { id, user, coins, count, image } = alert;
    const gift = giftNameOf(alert);
    const sender = senderKey(user, gift);
    let combo = newest.get(sender);
    if (!combo || at - combo.at > windowMs) {
      combo = { key: `g${id}`, id, user, gift, image: '', count: 0, coins: 0, big: false, at, hits: 0 };
      combos.push(combo);
      newest.set(sender, combo);
    }
    combo.id = id;
    combo.user = user;
    combo.image = image || combo.image;
    combo.count += count;
    combo.coins += coins;
    combo.big = combo.coins >= bigCoins;
    combo.at = at;
    combo.hits++;
  }
  return combos.sort((a, b) => b.at - a.at || b.id - a.id).slice(0, Math.max(1, max));
}
