/*
 * Fires on chat messages that contain the rule's value. What it shares with other triggers for
 * messages is in `message`, which they spread and then override in part.
 */
import { normalForm } from '../../chat/typedText';
import { isolateText } from '../../text/textDirection';
import { translate } from '../../text/translate';
import { ruleName } from '../reasons';
import { isolateNoWrap } from '../steps/words';
import type { TriggerKind } from './triggerKind';

/** What all triggers share that wait for a message. */
export const message = {
  events: ['chat'],
  placeholders: () => ({ message: translate('ההודעה המלאה') }),
  // The text is the rule's own value, so that the trial message contains what the rule looks for.
  sample: (user, { value }) => ({ type: 'chat', user, text: value.trim() }),
} satisfies Partial<TriggerKind<'chat'>>;

export const chat: TriggerKind<'chat'> = {
  ...message,
  info: () => ({
    icon: 'chat',
    name: translate('הודעה בצ׳אט'),
    hint: translate('כל הודעה, או הודעה עם מילה'),
  }),
  summary: ({ value }) =>
    value ? translate('הודעה עם "{0}"', isolateNoWrap(value)) : translate('כל הודעה בצ׳אט'),
  defaultName: ({ value }) => (value ? translate('הודעה עם "{0}"', value) : translate('הודעה בצ׳אט')),
  // Looks for a part of the text, not for whole words: "hi" is found in "this" too.
  firings: ({ value }, { text }) => normalForm(text).includes(normalForm(value)),
  whyNot: rule =>
    translate('{0} מגיבה רק להודעות שמכילות "{1}".', ruleName(rule), isolateText(rule.value.trim())),
};
