import type { AutomationRule } from '@/core/model/automations/automations';
import type { SimulatedEvent } from '@/core/model/automations/reasons';
import type { VipEntry } from '@/core/model/data/appData';
import { translate, translatedOnce } from '@/core/model/text/translate';
import { defaultSimViewer, type SimViewer, toSimulatedUser, viewerForRule, viewerForVip } from './viewer';

/** What the page can send. */
export type SimEvent = Exclude<SimulatedEvent, { type: 'treasure' }>;
export type SimEventKind = SimEvent['type'];

interface SimKindInfo {
  kind: SimEventKind;
  label: string;
  hint: string;
}

export const SIM_EVENT_KINDS = translatedOnce((): readonly SimKindInfo[] => [
  { kind: 'gift', label: translate('מתנה'), hint: translate('התראה ויעדים') },
  { kind: 'chat', label: translate('הודעה בצ׳אט'), hint: translate('פקודות ומשפטי VIP') },
  { kind: 'follow', label: translate('עוקב חדש'), hint: translate('התראת עוקב') },
  { kind: 'like', label: translate('לייקים'), hint: translate('כל כמה לייקים') },
  { kind: 'share', label: translate('שיתוף'), hint: translate('התראת שיתוף') },
  { kind: 'subscribe', label: translate('מנוי'), hint: translate('התראת מנוי') },
  { kind: 'join', label: translate('כניסה לשידור'), hint: translate('כניסות VIP בכניסה') },
]);

export interface ChosenGift {
  name: string;
  /** The value of one. */
  coins: number;
  image: string;
}

/** The event as it is being composed. What belongs to other kinds is kept until the streamer comes back to them. */
export interface SimDraft {
  viewer: SimViewer;
  kind: SimEventKind;
  gift: ChosenGift;
  giftCount: number;
  likes: number;
  message: string;
}

const usualGift = 'Rose';

export const firstDraft = (): SimDraft => ({
  viewer: defaultSimViewer(),
  kind: 'gift',
  gift: { name: usualGift, coins: 1, image: '' },
  giftCount: 1,
  likes: 15,
  message: '',
});

const atLeastOne = (count: number): number => Math.max(1, Math.round(count));

export function buildSimEvent({ viewer, kind, gift, giftCount, likes, message }: SimDraft): SimEvent {
  const user = toSimulatedUser(viewer);
  switch (kind) {
    case 'gift':
      return {
        type: kind,
        user,
        gift: gift.name.trim() || usualGift,
        coins: atLeastOne(gift.coins),
        count: atLeastOne(giftCount),
      };
    case 'like':
      return { type: kind, user, count: atLeastOne(likes) };
    case 'chat':
      return { type: kind, user, text: message.trim() || translate('היי') };
    default:
      return { type: kind, user };
  }
}

/** A message that sets off the rule, from somebody whom it is for. */
export const draftForRule = (draft: SimDraft, rule: AutomationRule): SimDraft => ({
  ...draft,
  viewer: viewerForRule(rule, draft.viewer),
  kind: 'chat',
  message: rule.value,
});

/** From the viewer of the entrance: the phrase that brings it, or what is being composed already. */
export const draftForVip = (draft: SimDraft, vip: VipEntry): SimDraft => ({
  ...draft,
  viewer: viewerForVip(vip),
  ...(vip.trigger === 'command' ? { kind: 'chat', message: vip.command } : {}),
});
