import type { Turn } from './gameEngine';
import type { GameGift } from './gameEvent';

/** Limits that hold for a whole streak of gifts, however many events it comes in. */
export interface GiftLimits {
  /** In coins: a smaller streak brings nothing; one that grows beyond it counts from its first gift. */
  least?: number;
  /** What one streak brings at most. */
  most?: number;
  /** What so many coins bring; the coins themselves when absent. */
  worth?: (coins: number) => number;
  /** After a streak others bring nothing for so long, to whom the key stands for: a viewer, or a rule and a viewer. */
  pause?: { key: string; ms: number };
}

/**
 * What a growing gift newly brings. Its events can simply be added up: the sum is what the whole streak is worth.
 *
 *     seconds += giftGrowth(gift, { least: rule.minCoins, pause: { key: `${rule.id} ${gift.user.id}`, ms } }, turn);
 */
export function giftGrowth(
  { coins, count, total, streak }: GameGift,
  { least = 0, most = Number.POSITIVE_INFINITY, worth = value => value, pause }: GiftLimits,
  turn: Pick<Turn, 'limits'>,
): number {
  const worthOf = (gifts: number) => (coins * gifts < least ? 0 : Math.min(most, worth(coins * gifts)));
  const growth = worthOf(total) - worthOf(total - count);
  return growth !== 0 && (!pause || turn.limits.pass({ [pause.key]: pause.ms }, { streak })) ? growth : 0;
}
