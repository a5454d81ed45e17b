import type { GiftEvent, LiveUser } from '../../events/events';
import type { CatalogueGift } from '../../gifts/giftAnims';
import { giftKey } from '../../gifts/giftKey';
import { translate } from '../../text/translate';
import type { TriggerKind } from './triggerKind';

/** What all triggers share that wait for a gift. */
export const gift = {
  events: ['gift'],
  isGift: true,
  hasCombos: true,
  placeholders: () => ({
    gift: translate('שם המתנה'),
    count: translate('כמה מתנות בקומבו'),
    coins: translate('שווי במטבעות'),
  }),
} satisfies Partial<TriggerKind<'gift'>>;

/** The cheapest of the wanted gifts, with a picture if one has it: the streamer wants to see that as well. */
export function sampleGift(
  user: LiveUser,
  gifts: readonly CatalogueGift[],
  name = 'Rose',
  wanted = gifts.filter(each => giftKey(each.name) === giftKey(name)),
): GiftEvent {
  const [{ id, coins, image, ...sample } = { name, coins: 1, image: '' } as CatalogueGift] = wanted.toSorted(
    (one, other) => Number(!one.image) - Number(!other.image) || one.coins - other.coins,
  );
  return { type: 'gift', user, gift: sample.name, giftId: id, coins, count: 1, image: image || undefined };
}
