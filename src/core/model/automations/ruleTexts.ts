/** A rule as one readable sentence, and the pieces that it is made of. */

import { formatHe } from '../text/numbers';
import { onwardArrow } from '../text/onwardArrow';
import { withoutDirectionMarks } from '../text/textDirection';
import { translate } from '../text/translate';
import { withCommas } from '../text/withCommas';
import { parseUserList } from '../viewers/username';
import type { AutomationAction, AutomationRule } from './automations';
import { actionInfo, audienceInfo, type Placeholder, triggerInfo } from './automationTexts';
import { isScreenAction } from './rule';
import { stepKinds } from './steps';
import { isolateNoWrap, type NameOf } from './steps/words';
import { type TriggerType, triggerKinds } from './triggers';

/** For searching, and for places that show nothing but the text. */
export const stripIsolates = (text: string): string =>
  text.replace(/[\u2066-\u2069]/g, '').replaceAll('\u00a0', ' ');

// untranslated: the tokens are the same in every language, since stored texts hold them
const tokens = {
  name: '{שם}',
  gift: '{מתנה}',
  count: '{כמות}',
  coins: '{מטבעות}',
  message: '{הודעה}',
  parameters: '{פרמטרים}',
};
/** What the texts of a step can name. */
export type Place = keyof typeof tokens;

export function placeholdersFor(trigger: TriggerType): Placeholder[] {
  const places = { name: translate('שם הצופה'), ...triggerKinds[trigger].placeholders?.() };
  return Object.entries(places).map(([place, hint]) => ({ token: tokens[place as Place], hint }));
}

export const triggerSummary = (
  rule: Pick<AutomationRule, 'trigger' | 'value' | 'valueMax' | 'once' | 'perViewer'>,
): string =>
  triggerKinds[rule.trigger].summary?.({ ...rule, value: rule.value.trim() }) ??
  triggerInfo()[rule.trigger].name;

/** Follows the trigger directly, so it begins with a blank; empty for everybody. */
export function audiencePhrase({
  audience,
  users,
  minTeamLevel,
}: Pick<AutomationRule, 'audience' | 'users' | 'minTeamLevel'>): string {
  const level = minTeamLevel > 0 ? translate(' (מועדון מעריצים רמה {0}+)', formatHe(minTeamLevel)) : '';
  return viewersPhrase(audience, users) + level;
}

function viewersPhrase(audience: AutomationRule['audience'], users: string): string {
  if (audience === 'all') return '';
  if (audience !== 'users') return translate(' מ{0}', audienceInfo()[audience].shortName);
  const names = parseUserList(users);
  const first = withCommas(names.slice(0, 2).map(name => isolateNoWrap(`@${name}`)));
  if (names.length === 0) return translate(' מצופים מסוימים');
  return names.length > 2
    ? translate(' מ-{0} ועוד {1}', first, formatHe(names.length - 2))
    : translate(' מ-{0}', first);
}

export const actionSummary = (step: AutomationAction, nameOf: NameOf): string =>
  stepKinds[step.type].summary(step, nameOf);

/** Within a sentence a step loses its capital, unless a name begins with it. */
const withinSentence = (text: string): string =>
  /^\p{Lu}\p{Ll}/u.test(text) && !text.startsWith('Webhook') ? text[0]!.toLowerCase() + text.slice(1) : text;

export function stepsPhrase(
  { actions, mode }: Pick<AutomationRule, 'actions' | 'mode'>,
  nameOf: NameOf,
): string {
  const [first, second] = actions;
  if (!first) return translate('עוד לא נבחר מה יקרה');
  if (mode === 'random' && second) {
    const count = formatHe(actions.length);
    if (!actions.every(({ type }) => type === first.type))
      return translate('אחד אקראי מתוך {0} שלבים', count);
    const sharesScreen = isScreenAction(first) && actions.every(({ screen }) => screen === first.screen);
    return translate(
      'אחד אקראי מתוך {0} {1}{2}',
      count,
      actionInfo()[first.type].plural,
      sharesScreen ? translate(' במסך {0}', formatHe(first.screen)) : '',
    );
  }
  const sentences = actions.slice(0, 2).map((step, place) => {
    const text = actionSummary(step, nameOf);
    return place > 0 ? withinSentence(text) : text;
  });
  return actions.length > 2
    ? translate('{0} ועוד {1}', withCommas(sentences), formatHe(actions.length - 2))
    : sentences.join(translate(' ואז '));
}

/** What sets the rule off, whom it is for, and what happens then. */
export const ruleSentence = (rule: AutomationRule, nameOf: NameOf): string =>
  `${triggerSummary(rule)}${audiencePhrase(rule)}${onwardArrow()}${stepsPhrase(rule, nameOf)}`;

/** For a rule without a name of its own. It is stored when the rule is saved, so it holds no marks of direction. */
export const defaultRuleName = ({ trigger, value }: Pick<AutomationRule, 'trigger' | 'value'>): string =>
  withoutDirectionMarks(
    triggerKinds[trigger].defaultName?.({ value: value.trim() }) ?? triggerInfo()[trigger].name,
  );

export const ruleTitle = (rule: Pick<AutomationRule, 'name' | 'trigger' | 'value'>): string =>
  rule.name.trim() || defaultRuleName(rule);

/** Of a file that somebody else may have written. */
export const switchedOffText = (names: readonly string[]): string =>
  translate(
    'האקשנים האלה כבויים, כי הם מקישים על מקשים או פונים למחשב או לרשת שלך: {0}. בדוק מה הם עושים לפני שתדליק אותם.',
    withCommas(names),
  );

/** For hearing a text before anybody has set it off. */
export function fillSamplePlaceholders(text: string): string {
  // untranslated: what stands between the braces is the same in every language
  const samples: Readonly<Record<string, () => string>> = {
    שם: sampleName,
    name: sampleName,
    nickname: sampleName,
    מתנה: () => 'Rose',
    gift: () => 'Rose',
    giftname: () => 'Rose',
    כמות: () => '5',
    count: () => '5',
    מטבעות: () => '5',
    coins: () => '5',
    הודעה: () => '',
    פרמטרים: () => '',
  };
  return text.replace(/\{([^{}]+)\}/g, (typed, inside: string) => {
    const name = inside.trim().toLowerCase();
    return Object.hasOwn(samples, name) ? samples[name]!() : typed;
  });
}

const sampleName = () => translate('צופה לדוגמה');
