/** What the triggers share that wait for a number of something. */

import { formatHe } from '../../text/numbers';
import { translate } from '../../text/translate';
import type { AutomationRule } from '../automations';
import { ruleName } from '../reasons';

/** A number that a streamer typed; the fallback stands for an empty field, a zero and anything else. */
export const countOf = (value: string, fallback: number): number => {
  const number = Number(value);
  return Number.isFinite(number) && number !== 0 ? number : fallback;
};

/** The same for what a rule counts by. */
export const stepOf = (value: string, fallback: number): number => Math.max(1, countOf(value, fallback));

/** Many likes come at once, and more firings than this nobody could follow. */
export const mostAtOnce = 10;

/** How often a step is reached on the way to `now`. */
export function stepsReached(step: number, now: number, added: number, once: boolean): number {
  const before = Math.max(0, now - added);
  if (once) return before < step && now >= step ? 1 : 0;
  return Math.min(mostAtOnce, Math.floor(now / step) - Math.floor(before / step));
}

/** Names, of the rules that want more than was sent, the one that wants the least, and says how many others there are. */
export function tellNearest(
  rules: readonly AutomationRule[],
  wants: (rule: AutomationRule) => number,
  sent: number,
  tell: (name: string, least: string, others: string) => string,
): string | null {
  const [rule, ...more] = rules
    .filter(each => wants(each) > sent)
    .sort((one, other) => wants(one) - wants(other));
  const others = more.length > 0 ? translate(' (ועוד {0} עם סף גבוה יותר)', more.length) : '';
  return rule ? tell(ruleName(rule), formatHe(wants(rule)), others) : null;
}
