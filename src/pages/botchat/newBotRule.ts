import type { AutomationRule } from '@/core/model/automations/automations';
import type { TriggerType } from '@/core/model/automations/triggers';
import { defaultActionOf, newAutomation } from '@/core/model/data/newRecords';
import { translate } from '@/core/model/text/translate';

// untranslated: a stored name, the same in every language
const group = 'בוט צ׳אט';

export const botTriggers = [
  'gift_min',
  'gift_named',
  'like',
  'follow',
  'subscribe',
  'treasure',
  'command',
  'join',
  'interval',
] as const satisfies readonly TriggerType[];
export type BotTrigger = (typeof botTriggers)[number];

export interface BotDraft {
  trigger: BotTrigger;
  value: string;
  message: string;
}

const firstValues: Partial<Record<BotTrigger, string>> = { gift_min: '100', like: '1000', interval: '5' };

/** What the form shows when a trigger is chosen. */
export const draftFor = (trigger: BotTrigger): BotDraft => ({
  trigger,
  value: firstValues[trigger] ?? '',
  message: firstMessage(trigger),
});

function firstMessage(trigger: BotTrigger): string {
  switch (trigger) {
    case 'follow':
      return translate('תודה {שם} על המעקב! 💚');
    case 'interval':
      return translate('אל תשכחו לעקוב ולשתף את השידור!');
    case 'join':
      return translate('ברוך הבא {שם}!');
    case 'gift_min':
    case 'gift_named':
      return translate('תודה {שם} על {מתנה}!');
    default:
      // Nothing was given that could be named.
      return translate('תודה {שם}!');
  }
}

export const newBotRule = ({ trigger, value, message }: BotDraft): AutomationRule => ({
  ...newAutomation(group),
  trigger,
  value: value.trim(),
  actions: [{ ...defaultActionOf('chat'), text: message.trim() }],
});
