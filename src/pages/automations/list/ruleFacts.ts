import type { AutomationRule } from '@/core/model/automations/automations';
import { isScreenAction } from '@/core/model/automations/rule';
import { formatHe } from '@/core/model/text/numbers';
import { translate } from '@/core/model/text/translate';
import { withCommas } from '@/core/model/text/withCommas';

type WithSteps = Pick<AutomationRule, 'actions'>;

/** Where a rule shows something, in the order of its steps. */
export const ruleScreens = ({ actions }: WithSteps): number[] => [
  ...new Set(actions.filter(isScreenAction).map(({ screen }) => screen)),
];

const nothing = '—';

export const ruleScreensText = (rule: WithSteps): string =>
  withCommas(ruleScreens(rule).map(screen => translate('מסך {0}', screen))) || nothing;

/** How long the longest of its steps stays on the screen. */
export function ruleDurationText({ actions }: WithSteps): string {
  const shown = actions.filter(isScreenAction);
  if (shown.length === 0) return nothing;
  const longest = Math.max(...shown.map(({ duration }) => duration));
  return longest > 0 ? translate('{0} שנ׳', formatHe(longest)) : translate('עד הסוף');
}
