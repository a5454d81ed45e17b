/** Who gets the supporter's badge. */
import type { ChatUser } from '@/core/model/events/events';
import type { StatsRecord } from '@/core/model/live/stats';
import { formatNumber } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';

export interface Holder {
  /**
   * The prefix names the role. Someone with id 7 who leads both lists gets `s-7` and `a-7`, so the
   * two cards stay distinct.
   */
  key: string;
  user: ChatUser;
  label: string;
  /** The coins, as they are written; may be empty. */
  value: string;
}

/** `who` is `stream`, `alltime`, `subscriber` or, for all of them, `rotate`. */
export function holdersOf(
  { topGifters, topSupporters, last }: Pick<StatsRecord, 'topGifters' | 'topSupporters' | 'last'>,
  who: string,
): Holder[] {
  // Filled in a fixed order, stream, all time, subscriber, which is also the order of the turns.
  const holders: Holder[] = [];
  // Any other word matches no role, and the result is an empty list.
  const isAsked = (one: string) => who === one || who === 'rotate';
  // The first entry is taken as it stands; nothing is sorted here.
  const gifter = topGifters[0];
  if (gifter && isAsked('stream')) {
    const { user, coins } = gifter;
    holders.push({
      key: `s-${user.id}`,
      user,
      label: translate('התומך/ת של השידור'),
      value: formatNumber(coins),
    });
  }
  // This list may be missing altogether, which counts as nobody.
  const supporter = topSupporters?.[0];
  if (supporter && isAsked('alltime')) {
    const { user, value } = supporter;
    holders.push({
      key: `a-${user.id}`,
      user,
      label: translate('תומך/ת של כל הזמנים'),
      value: formatNumber(value),
    });
  }
  const { subscribe } = last;
  // No coins belong to a subscription, hence the empty value.
  if (subscribe && isAsked('subscriber'))
    holders.push({ key: `n-${subscribe.id}`, user: subscribe, label: translate('מנוי/ה חדש/ה'), value: '' });
  return holders;
}
