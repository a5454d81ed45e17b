/*
 * Fires when the part that the viewer has taken says that this is their first activity.
 */
import { translate } from '../../text/translate';
import type { TriggerKind } from './triggerKind';

export const firstActivity: TriggerKind = {
  info: () => ({
    icon: 'sparkle',
    name: translate('פעילות ראשונה'),
    hint: translate('הפעם הראשונה שצופה פעיל'),
  }),
  summary: () => translate('פעילות ראשונה של צופה'),
  placeholders: () => ({ message: translate('ההודעה, אם הפעילות הייתה הודעה') }),
  // Coming in is no activity.
  events: ['gift', 'follow', 'share', 'subscribe', 'like', 'chat', 'treasure'],
  hidesRole: true,
  // Neither rule nor event is looked at; the caller must have worked out `first`.
  firings: (_, __, { first }) => first,
  sample: user => ({ type: 'chat', user, text: '' }),
};
