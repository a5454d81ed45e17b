/*
 * Fires on gifts whose worth in coins, the whole combo together, lies between a minimum and an
 * optional maximum. Both limits are read by coinRange, so firing, checking and explaining agree on
 * them.
 */
import { formatHe } from '../../text/numbers';
import { translate } from '../../text/translate';
import type { AutomationRule } from '../automations';
import { ruleName } from '../reasons';
import { isolateNoWrap } from '../steps/words';
import { countOf, stepOf, tellNearest } from './counts';
import { gift, sampleGift } from './gift';
import type { TriggerKind } from './triggerKind';

/** What a gift must be worth, with all gifts of its combo. */
export function coinRange({ value, valueMax }: Pick<AutomationRule, 'value' | 'valueMax'>) {
  // An empty, zero or negative maximum means no upper limit; an empty or zero minimum counts as 1.
  const most = countOf(valueMax, 0);
  return { least: countOf(value, 1), most: most > 0 ? most : Number.POSITIVE_INFINITY };
}

export function isWorth(rule: AutomationRule, coins: number): boolean {
  const { least, most } = coinRange(rule);
  // Both ends belong to the range: 100 to 500 takes a gift of 100 and one of 500.
  return coins >= least && coins <= most;
}

export const giftMin: TriggerKind<'gift'> = {
  ...gift,
  info: () => ({ icon: 'coin', name: translate('מתנה בשווי'), hint: translate('לפחות מספר מטבעות') }),
  summary: ({ value, valueMax }) => {
    const most = countOf(valueMax, 0);
    const range = formatHe(stepOf(value, 1)) + (most > 0 ? `–${formatHe(most)}` : '+');
    return translate('מתנה של {0} מטבעות', isolateNoWrap(range));
  },
  defaultName: ({ value }) => translate('מתנה של {0} מטבעות ומעלה', formatHe(countOf(value, 1))),
  firstValue: '100',
  problem: rule => {
    const { least, most } = coinRange(rule);
    return most < least ? translate('המקסימום צריך להיות גדול מהמינימום') : null;
  },
  // Three gifts of 50 coins are worth 150 and reach a minimum of 100.
  firings: (rule, { coins, count }) => isWorth(rule, coins * count),
  whyNot: (rule, { coins, count }) => {
    const { most } = coinRange(rule);
    // Speaks only of gifts that were too dear; whyNone tells of those too cheap.
    if (coins * count <= most) return null;
    const [limit, sent] = [formatHe(most), formatHe(coins * count)];
    return translate('{0} מגיבה רק למתנות בשווי של עד {1} מטבעות, ונשלחו {2}.', ruleName(rule), limit, sent);
  },
  whyNone: (missed, { coins, count }) => {
    const leastOf = (rule: AutomationRule) => coinRange(rule).least;
    const sent = formatHe(coins * count);
    return tellNearest(missed, leastOf, coins * count, (name, least, others) =>
      translate('{0} דורשת מתנה בשווי {1} מטבעות לפחות, ונשלחו {2}{3}.', name, least, sent, others),
    );
  },
  sample: (user, rule, gifts) => {
    const worthy = gifts.filter(({ coins }) => isWorth(rule, coins));
    // Undefined makes sampleGift fall back on its usual gift when none in the catalogue fits; an
    // empty list would not.
    return sampleGift(user, gifts, undefined, worthy.length > 0 ? worthy : undefined);
  },
};
