/*
 * Fires whenever a running total of likes passes a multiple of the rule's step, 100 unless set.
 * The total is the viewer's own for rules per viewer or once, and otherwise that of the whole
 * stream.
 */
import { formatHe } from '../../text/numbers';
import { translate } from '../../text/translate';
import type { AutomationRule } from '../automations';
import { countOf, stepOf, stepsReached, tellNearest } from './counts';
import type { TriggerKind } from './triggerKind';

const usual = 100;
export const likeStep = ({ value }: Pick<AutomationRule, 'value'>): number => stepOf(value, usual);

export const like: TriggerKind<'like'> = {
  info: () => ({ icon: 'heart', name: translate('לייקים'), hint: translate('כל כמה לייקים') }),
  summary: rule => {
    const count = formatHe(likeStep(rule));
    if (rule.once) return translate('{0} לייקים של צופה (פעם אחת)', count);
    return rule.perViewer
      ? translate('כל {0} לייקים של אותו צופה', count)
      : translate('כל {0} לייקים', count);
  },
  defaultName: ({ value }) => translate('{0} לייקים', formatHe(countOf(value, usual))),
  placeholders: () => ({ count: translate('כמה לייקים') }),
  firstValue: String(usual),
  events: ['like'],
  hidesRole: true,
  firings: (rule, { count }, { likes, allLikes, untoldLikes = 0 }) =>
    rule.perViewer || rule.once
      ? stepsReached(likeStep(rule), likes, count, rule.once)
      : stepsReached(likeStep(rule), allLikes, count + untoldLikes, false),
  isOnce: ({ once }) => once,
  whyNone: (missed, { count }) =>
    tellNearest(missed, likeStep, count, (...words) =>
      translate('{0} מופעלת כל {1} לייקים{2}. הלייקים מצטברים, אז אפשר לשלוח עוד.', ...words),
    ),
  sample: (user, rule) => ({ type: 'like', user, count: likeStep(rule) }),
};
