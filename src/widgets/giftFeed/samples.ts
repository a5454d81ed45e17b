/*
 * Makes up three gifts for editors and sends them through the same merging as real ones, so the
 * rows need no special case and follow the streamer's own `bigCoins`.
 */
import type { ChatUser, LiveAlert } from '@/core/model/events/events';
import { type GiftCombo, mergeGiftCombos } from '@/core/model/gifts/giftMerge';
import { sampleGift } from '@/overlay/reactions/samples';
import { sampleChatUser } from '@/overlay/text/sampleChatUser';

const gift = (id: number, user: ChatUser, name: string, count: number, coins: number): LiveAlert => ({
  id,
  kind: 'gift',
  user,
  text: `${name} ×${count}`,
  coins,
  count,
  image: sampleGift(name)?.image,
});

/** What editors show while no gift has come. */
export function sampleCombos(bigCoins: number, max: number): GiftCombo[] {
  const alerts = [
    gift(3, sampleChatUser(0), 'Lion', 1, 29_999),
    gift(2, sampleChatUser(2), 'Rose', 16, 16),
    gift(1, sampleChatUser(1), 'Finger Heart', 3, 15),
  ];
  // The time 0 does no harm: the widget shows samples without checking their age.
  return mergeGiftCombos(
    alerts.map(alert => ({ alert, at: 0 })),
    { windowMs: 0, minCoins: 0, bigCoins, max },
  );
}
