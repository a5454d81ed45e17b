/*
 * Fires on the one gift that the rule names. Names are compared by their giftKey on both sides,
 * here as in sampleGift, so a trial gift is found by the same measure.
 */
import { giftKey } from '../../gifts/giftKey';
import { translate } from '../../text/translate';
import { isolated, listed } from '../reasons';
import { isolateNoWrap } from '../steps/words';
import { gift, sampleGift } from './gift';
import type { TriggerKind } from './triggerKind';

export const giftNamed: TriggerKind<'gift'> = {
  ...gift,
  info: () => ({ icon: 'gift', name: translate('מתנה מסוימת'), hint: translate('מתנה אחת שתבחר') }),
  summary: ({ value }) =>
    value ? translate('מתנת {0}', isolateNoWrap(value)) : translate('מתנה מסוימת (עוד לא נבחרה)'),
  defaultName: ({ value }) => (value ? translate('מתנה: {0}', value) : translate('מתנה מסוימת')),
  problem: ({ value }) => (value ? null : translate('בחר מתנה מהרשימה או כתוב את השם שלה')),
  firings: ({ value }, event) => giftKey(value) === giftKey(event.gift),
  whyNone: (missed, event) =>
    translate(
      'יש אוטומציות למתנות {0}, אבל לא ל-{1}.',
      listed(missed.map(({ value }) => isolated(value.trim() || '?'))),
      isolated(event.gift),
    ),
  // Only undefined brings in sampleGift's default name; an empty string would be looked up as it
  // is.
  sample: (user, { value }, gifts) => sampleGift(user, gifts, value.trim() || undefined),
};
