/** What is missing in a rule before it can be saved, and the form in which it is stored. */

import { translate } from '../text/translate';
import { parseUserList } from '../viewers/username';
import type { AutomationRule } from './automations';
import { defaultGroup, defaultTriggerValue } from './rule';
import { defaultRuleName } from './ruleTexts';
import { stepKinds } from './steps';
import type { StepField } from './steps/stepKind';
import { triggerKinds } from './triggers';
import { countOf } from './triggers/counts';

export interface RuleProblem {
  /** The control that shows it; steps count from 0. */
  field: 'value' | 'users' | 'steps' | `step:${number}:${StepField}`;
  message: string;
}

/** Everything to be put right, in the order of the editor's fields; empty when the rule may be saved. */
export function validateRule(rule: AutomationRule): RuleProblem[] {
  const { trigger, audience, actions } = rule;
  const problems: RuleProblem[] = [];
  const add = (field: RuleProblem['field'], message: string) => problems.push({ field, message });

  const missing = triggerKinds[trigger].problem?.({ ...rule, value: rule.value.trim() });
  if (missing) add('value', missing);
  if (audience === 'users' && parseUserList(rule.users).length === 0)
    add('users', translate('הוסף לפחות צופה אחד, או בחר קהל אחר'));
  if (actions.length === 0) add('steps', translate('הוסף לפחות שלב אחד – מה יקרה כשהאוטומציה רצה'));

  for (const [index, step] of actions.entries()) {
    const problem = stepKinds[step.type].problem(step);
    if (problem) add(`step:${index}:${problem[0]}`, problem[1]);
  }
  return problems;
}

/** The rule as it is stored; steps and all other fields stay as they are. */
export function normalizeRule(rule: AutomationRule): AutomationRule {
  const { trigger } = rule;
  const usual = Number(defaultTriggerValue(trigger));
  const most = Math.round(countOf(rule.valueMax, 0));
  const stored = {
    ...rule,
    value: usual ? String(Math.max(1, Math.round(countOf(rule.value, usual)))) : rule.value.trim(),
    valueMax: trigger === 'gift_min' && most > 0 ? String(most) : '',
    users: parseUserList(rule.users).join(','),
    group: normalizeGroup(rule.group),
  };
  return { ...stored, name: rule.name.trim() || defaultRuleName(stored) };
}

export function normalizeGroup(group: string): string {
  const name = group.trim();
  return name === '' || name === translate(defaultGroup) ? defaultGroup : name;
}
