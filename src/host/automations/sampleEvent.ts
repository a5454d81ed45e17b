import type { AutomationRule } from '@/core/model/automations/automations';
import { coinRange, likeStep } from '@/core/model/automations/firing';
import type { GiftEvent, LiveEvent } from '@/core/model/events/events';
import { builtInGifts } from '@/core/model/gifts/builtInGifts';
import { testViewer } from '@/core/model/viewers/testViewer';

/** What could have set off a rule that is only tried out, so that its texts say what they would say on the stream. */
export function sampleEvent(rule: AutomationRule): LiveEvent | null {
  const user = testViewer();
  const value = rule.value.trim();
  switch (rule.trigger) {
    case 'gift_any':
    case 'gift_named':
    case 'gift_min':
      return sampleGift(rule);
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

function sampleGift(rule: AutomationRule): GiftEvent {
  const named = (name: string) => builtInGifts.find(gift => gift.name.toLowerCase() === name.toLowerCase());
  const { least } = coinRange(rule);
  const name = rule.trigger === 'gift_named' ? rule.value.trim() : '';
  const worthy = builtInGifts
    .filter(({ coins }) => coins >= least)
    .sort((one, other) => one.coins - other.coins);
  const gift = named(name) ?? (rule.trigger === 'gift_min' ? worthy[0] : undefined) ?? named('Rose');
  return {
    type: 'gift',
    user: testViewer(),
    gift: name || gift?.name || 'Rose',
    coins: gift?.coins ?? 1,
    count: 1,
    ...(gift ? { giftId: gift.id, image: gift.image } : {}),
  };
}
