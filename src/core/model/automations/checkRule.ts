/** What is missing in a rule before it can be saved, and the form in which it is stored. */

import { translate } from '../text/translate';
import { parseUserList } from '../viewers/username';
import type { AutomationAction, AutomationRule } from './automations';
import { defaultGroup, defaultTriggerValue } from './rule';
import { countOf, defaultRuleName } from './ruleTexts';

type StepField = 'url' | 'text' | 'keys' | 'scene' | 'points' | 'seconds';

export interface RuleProblem {
  /** The control that shows it; steps count from 0. */
  field: 'value' | 'users' | 'steps' | `step:${number}:${StepField}`;
  message: string;
}

/** Everything to be put right, in the order of the editor's fields; empty when the rule may be saved. */
export function validateRule(rule: AutomationRule): RuleProblem[] {
  const { trigger, audience, actions } = rule;
  const value = rule.value.trim();
  const problems: RuleProblem[] = [];
  const add = (field: RuleProblem['field'], message: string) => problems.push({ field, message });

  if (trigger === 'command' && !value) add('value', translate('כתוב את הפקודה שהצופים יקלידו'));
  if (trigger === 'gift_named' && !value) add('value', translate('בחר מתנה מהרשימה או כתוב את השם שלה'));
  if (trigger === 'goal' && !value) add('value', translate('בחר איזה יעד'));
  const most = countOf(rule.valueMax, 0);
  if (trigger === 'gift_min' && most > 0 && most < countOf(value, 1))
    add('value', translate('המקסימום צריך להיות גדול מהמינימום'));
  if (audience === 'users' && parseUserList(rule.users).length === 0)
    add('users', translate('הוסף לפחות צופה אחד, או בחר קהל אחר'));
  if (actions.length === 0) add('steps', translate('הוסף לפחות שלב אחד – מה יקרה כשהאוטומציה רצה'));

  for (const [index, step] of actions.entries()) {
    const problem = problemOf(step);
    if (problem) add(`step:${index}:${problem[0]}`, problem[1]);
  }
  return problems;
}

/** Blanks and punctuation say nothing, neither read nor spoken. */
const isWritten = (text: string): boolean => /[\p{L}\p{N}\p{Extended_Pictographic}]/u.test(text);

function problemOf(step: AutomationAction): [StepField, string] | null {
  const { url, text } = step;
  switch (step.type) {
    case 'media':
      return url ? null : ['url', translate('בחר סרטון או תמונה')];
    case 'sound':
      return url ? null : ['url', translate('בחר צליל')];
    case 'chat':
      return isWritten(text) ? null : ['text', translate('כתוב מה הבוט יכתוב בצ׳אט')];
    case 'alert':
      return isWritten(text) ? null : ['text', translate('כתוב מה יופיע על המסך')];
    case 'tts':
      return isWritten(text) ? null : ['text', translate('כתוב מה להקריא')];
    case 'keys':
      // One blank is the space bar, which the editor offers among the common keys.
      return step.keys === ' ' || step.keys.trim() ? null : ['keys', translate('בחר מקש או כתוב רצף מקשים')];
    case 'webhook':
      if (!url.trim()) return ['url', translate('כתוב את הכתובת שאליה לשלוח')];
      return /^https?:\/\//i.test(url.trim())
        ? null
        : ['url', translate('הכתובת צריכה להתחיל ב-http:// או https://')];
    case 'obs_scene':
      return step.scene.trim() ? null : ['scene', translate('בחר סצנה')];
    case 'points':
      return step.points === 0 ? ['points', translate('כמה נקודות? 0 לא משנה כלום')] : null;
    case 'timer':
      return step.seconds === 0 ? ['seconds', translate('כמה שניות? 0 לא משנה כלום')] : null;
    case 'wheel':
      return null;
  }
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
