import { firstBotMessage, firstGiftMessage, newAction, ruleTemplates } from '../automations/rule';
import type { AppData } from './appData';
import { newDonationRule, newVip } from './newRecords';

/** What the program writes into the rules and entrances that a streamer adds, by section. */
export const newRecordTexts = (): Partial<Record<keyof AppData, unknown>> => ({
  automations: [
    { actions: [newAction('alert'), { text: firstGiftMessage() }] },
    // Groups keep their names, by which `groupColors` knows them.
    ...ruleTemplates().map(({ build }) => ({ ...build(), group: '' })),
    ...(['follow', 'interval', 'join'] as const).map(trigger => ({ text: firstBotMessage(trigger) })),
  ],
  vips: [newVip()],
  donations: { rules: [newDonationRule()] },
});
