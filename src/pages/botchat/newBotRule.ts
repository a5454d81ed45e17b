/*
 * Turns what the form holds into an automation rule that writes in the chat: a chosen trigger
 * gives a draft through `draftFor`, and the finished draft becomes a record through `newBotRule`.
 */
import type { AutomationRule } from '@/core/model/automations/automations';
import { firstBotMessage } from '@/core/model/automations/rule';
import type { TriggerType } from '@/core/model/automations/triggers';
import { defaultActionOf, newAutomation } from '@/core/model/data/newRecords';

// untranslated: a stored name, the same in every language
const group = 'בוט צ׳אט';

/**
 * `as const` keeps the literal names for the union below, while `satisfies` checks each against
 * `TriggerType`.
 */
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

/**
 * A trigger that is absent here starts with an empty value.
 */
const firstValues: Partial<Record<BotTrigger, string>> = { gift_min: '100', like: '1000', interval: '5' };

/** What the form shows when a trigger is chosen. */
export const draftFor = (trigger: BotTrigger): BotDraft => ({
  trigger,
  value: firstValues[trigger] ?? '',
  message: firstBotMessage(trigger),
});

/**
 * The draft's fields come after the spread so that they replace the new record's own. A value of '
 * 100 ' is stored as '100'.
 */
export const newBotRule = ({ trigger, value, message }: BotDraft): AutomationRule => ({
  ...newAutomation(group),
  trigger,
  value: value.trim(),
  actions: [{ ...defaultActionOf('chat'), text: message.trim() }],
});
