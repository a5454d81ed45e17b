/*
 * Fires on chat messages that matchCommand recognises as the rule's command. The same match yields
 * the words after it, so whether a rule fires and what its parameters are can't disagree.
 */
import { matchCommand } from '../../chat/chatRules';
import { translate } from '../../text/translate';
import type { AutomationRule } from '../automations';
import { isolated, listed } from '../reasons';
import { isolateNoWrap } from '../steps/words';
import { message } from './chat';
import type { TriggerKind } from './triggerKind';

/** The words after the command, or null when the message isn't it. */
export const parametersOf = ({ value }: Pick<AutomationRule, 'value'>, text: string): string | null =>
  matchCommand(text, value)?.params ?? null;

export const command: TriggerKind<'chat'> = {
  ...message,
  info: () => ({
    icon: 'keyboard',
    name: translate('פקודה בצ׳אט'),
    hint: translate('מילה או משפט, כמו {0}', isolateNoWrap('!dance')),
  }),
  summary: ({ value }) =>
    value ? translate('הפקודה "{0}"', isolateNoWrap(value)) : translate('פקודה (עוד לא נכתבה)'),
  defaultName: ({ value }) => (value ? translate('פקודה: {0}', value) : translate('פקודה')),
  // Spread again, since this replaces the shared placeholders as a whole and the message would be
  // lost.
  placeholders: () => ({ ...message.placeholders(), parameters: translate('מה שנכתב אחרי הפקודה') }),
  problem: ({ value }) => (value ? null : translate('כתוב את הפקודה שהצופים יקלידו')),
  // Compared with null, as a command with nothing after it gives an empty string and must fire
  // too.
  firings: (rule, { text }) => parametersOf(rule, text) !== null,
  whyNone: (missed, _, met) => {
    const commands = missed.map(({ value }) => value.trim()).filter(Boolean);
    // Silent where another command did match, or where no missed rule has one written.
    if (met.length > 0 || commands.length === 0) return null;
    return translate('ההודעה לא תואמת אף פקודה. הפקודות שלך: {0}.', listed(commands.map(isolated), 4));
  },
};
