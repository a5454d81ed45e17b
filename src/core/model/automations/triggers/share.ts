/*
 * Fires when a viewer's own shares reach a multiple of the rule's step, 1 unless set.
 */
import { formatHe } from '../../text/numbers';
import { translate } from '../../text/translate';
import type { AutomationRule } from '../automations';
import { onceReason, ruleName } from '../reasons';
import { stepOf, stepsReached } from './counts';
import type { TriggerKind } from './triggerKind';

const shareStep = ({ value }: Pick<AutomationRule, 'value'>): number => stepOf(value, 1);

export const share: TriggerKind<'share'> = {
  info: () => ({ icon: 'share', name: translate('שיתוף'), hint: translate('מישהו שיתף את השידור') }),
  summary: rule => {
    const step = shareStep(rule);
    if (step <= 1) return translate('שיתוף של השידור');
    return rule.once
      ? translate('{0} שיתופים של צופה (פעם אחת)', formatHe(step))
      : translate('כל {0} שיתופים של צופה', formatHe(step));
  },
  events: ['share'],
  hidesRole: true,
  firings: (rule, _, { shares }) => {
    const step = shareStep(rule);
    // Each event adds one share: with a step of 3 the third fires and the fourth doesn't. At a
    // step of 1 `once` is ignored, and the summary leaves it out there too.
    return stepsReached(step, shares, 1, rule.once && step > 1);
  },
  whyNot: rule => [
    translate(
      '{0} מחכה ל-{1} שיתופים של אותו צופה. השיתופים מצטברים, אז אפשר לשלוח עוד.',
      ruleName(rule),
      formatHe(shareStep(rule)),
    ),
    ...(rule.once ? [onceReason(rule)] : []),
  ],
  sample: user => ({ type: 'share', user }),
};
