import type { AutomationRule } from '@/core/model/automations/automations';
import { coinRange, isNamedGift, likeStep } from '@/core/model/automations/firing';
import type { GiftEvent, LiveEvent } from '@/core/model/events/events';
import { builtInGifts } from '@/core/model/gifts/builtInGifts';
import type { CatalogueGift } from '@/core/model/gifts/giftAnims';
import { testViewer } from '@/core/model/viewers/testViewer';

/** What could have set off a rule that is only tried out, so that its texts say what they would say on the stream. */
export function sampleEvent(
  rule: AutomationRule,
  gifts: readonly CatalogueGift[] = builtInGifts,
): LiveEvent | null {
  const user = testViewer();
  const value = rule.value.trim();
  switch (rule.trigger) {
    case 'gift_any':
    case 'gift_named':
    case 'gift_min':
      return sampleGift(rule, gifts);
    case 'like':
      return { type: 'like', user, count: likeStep(rule) };
    case 'chat':
    case 'command':
      return { type: 'chat', user, text: value };
    case 'first_activity':
      return { type: 'chat', user, text: '' };
    case 'treasure':
      return { type: 'treasure', user, coins: 100 };
    case 'follow':
    case 'share':
    case 'subscribe':
    case 'join':
      return { type: rule.trigger, user };
    case 'goal':
    case 'interval':
      return null;
  }
}

/** The cheapest gift that the rule waits for, with a picture if one has it: the streamer wants to see that as well. */
function sampleGift(rule: AutomationRule, gifts: readonly CatalogueGift[]): GiftEvent {
  const { least, most } = coinRange(rule);
  const name = (rule.trigger === 'gift_named' && rule.value.trim()) || 'Rose';
  const worthy = gifts.filter(({ coins }) => coins >= least && coins <= most);
  const named = gifts.filter(gift => isNamedGift({ value: name }, gift.name));
  const [gift = { name, coins: 1, image: '' } as CatalogueGift] = (
    rule.trigger === 'gift_min' && worthy.length > 0 ? worthy : named
  ).toSorted((one, other) => Number(!one.image) - Number(!other.image) || one.coins - other.coins);
  const { id, image } = gift;
  return {
    type: 'gift',
    user: testViewer(),
    gift: gift.name,
    coins: gift.coins,
    count: 1,
    ...(id ? { giftId: id } : {}),
    ...(image ? { image } : {}),
  };
}
