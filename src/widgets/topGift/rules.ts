/** Which gift the card shows. */
import type { ChatUser } from '@/core/model/events/events';
import type { GiftStreak, StatsRecord, TopGift } from '@/core/model/live/stats';

/** What stands on the card: the highest gift, the longest combo, a test or a sample. */
export interface ShownGift {
  user: ChatUser;
  gift: string;
  image: string;
  coins: number;
  anim?: string;
  /** Only of a combo. */
  count?: number;
  /** There is nothing to show yet. */
  idle?: true;
}

interface Choice {
  stats: Pick<StatsRecord, 'topGiftStream' | 'topGiftWeek' | 'topStreak'>;
  period: 'stream' | 'week';
  /** A gift that is being tried out comes before all others. */
  test: TopGift | null;
  /** It is the combo's turn. */
  streakSlide: boolean;
}

/** The gift at the top, and what is shown for it just now. */
export function shownTopGift({ stats, period, test, streakSlide }: Choice): {
  top: TopGift | null;
  shown: TopGift | GiftStreak | null;
} {
  const top = test ?? (period === 'stream' ? stats.topGiftStream : stats.topGiftWeek);
  return { top, shown: (!test && streakSlide && stats.topStreak) || top };
}

export const topGiftKey = (top: TopGift | null): string =>
  top ? [top.user.id, top.gift, top.coins, top.at].join('|') : '';
