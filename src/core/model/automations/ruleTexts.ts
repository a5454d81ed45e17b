/** A rule as one readable sentence, and the pieces that it is made of. */

import { formatHe } from '../text/numbers';
import { onwardArrow } from '../text/onwardArrow';
import { withoutDirectionMarks } from '../text/textDirection';
import { translate } from '../text/translate';
import { withCommas } from '../text/withCommas';
import { parseUserList } from '../viewers/username';
import type { AutomationAction, AutomationRule, TriggerType } from './automations';
import { actionInfo, audienceInfo, goalNames, type Placeholder, triggerInfo } from './automationTexts';
import { defaultTriggerValue, isGiftTrigger, isScreenAction } from './rule';
import { stepKinds } from './steps';
import type { NameOf } from './steps/words';
import { isolateNoWrap } from './steps/words';

/** For searching, and for places that show nothing but the text. */
export const stripIsolates = (text: string): string =>
  text.replace(/[\u2066-\u2069]/g, '').replaceAll('\u00a0', ' ');

/** What the texts of a step can name, by what sets the rule off. */
// untranslated: the tokens are the same in every language, since stored texts hold them
const tokens = {
  name: '{שם}',
  gift: '{מתנה}',
  count: '{כמות}',
  coins: '{מטבעות}',
  message: '{הודעה}',
  parameters: '{פרמטרים}',
};

export function placeholdersFor(trigger: TriggerType): Placeholder[] {
  const chips: Placeholder[] = [{ token: tokens.name, hint: translate('שם הצופה') }];
  // A treasure chest has neither a name nor a count: their places would stay empty on the stream.
  if (isGiftTrigger(trigger) && trigger !== 'treasure')
    chips.push(
      { token: tokens.gift, hint: translate('שם המתנה') },
      { token: tokens.count, hint: translate('כמה מתנות בקומבו') },
    );
  if (isGiftTrigger(trigger)) chips.push({ token: tokens.coins, hint: translate('שווי במטבעות') });
  if (trigger === 'like') chips.push({ token: tokens.count, hint: translate('כמה לייקים') });
  if (trigger === 'chat' || trigger === 'command')
    chips.push({ token: tokens.message, hint: translate('ההודעה המלאה') });
  if (trigger === 'command')
    chips.push({ token: tokens.parameters, hint: translate('מה שנכתב אחרי הפקודה') });
  if (trigger === 'first_activity')
    chips.push({ token: tokens.message, hint: translate('ההודעה, אם הפעילות הייתה הודעה') });
  return chips;
}

/** A number that a streamer typed; the fallback stands for an empty field, a zero and anything else. */
export const countOf = (value: string, fallback: number): number => {
  const number = Number(value);
  return Number.isFinite(number) && number !== 0 ? number : fallback;
};

/** What a rule counts by while nothing is set. */
const usualCounts: Partial<Record<TriggerType, number>> = { like: 100, interval: 5 };

/** How many likes, shares or minutes set off a rule. */
export const stepOf = (trigger: TriggerType, value: string): number =>
  Math.max(1, countOf(value, usualCounts[trigger] ?? 1));

export function triggerSummary({
  trigger,
  value: typed,
  valueMax,
  once,
  perViewer,
}: Pick<AutomationRule, 'trigger' | 'value' | 'valueMax' | 'once' | 'perViewer'>): string {
  const value = typed.trim();
  const shown = isolateNoWrap(value);
  const n = stepOf(trigger, value);
  const count = formatHe(n);
  switch (trigger) {
    case 'gift_any':
      return translate('כל מתנה');
    case 'gift_named':
      return value ? translate('מתנת {0}', shown) : translate('מתנה מסוימת (עוד לא נבחרה)');
    case 'gift_min': {
      const most = countOf(valueMax, 0);
      const range = most > 0 ? `${count}–${formatHe(most)}` : `${count}+`;
      return translate('מתנה של {0} מטבעות', isolateNoWrap(range));
    }
    case 'command':
      return value ? translate('הפקודה "{0}"', shown) : translate('פקודה (עוד לא נכתבה)');
    case 'chat':
      return value ? translate('הודעה עם "{0}"', shown) : translate('כל הודעה בצ׳אט');
    case 'like':
      if (once) return translate('{0} לייקים של צופה (פעם אחת)', count);
      return perViewer ? translate('כל {0} לייקים של אותו צופה', count) : translate('כל {0} לייקים', count);
    case 'treasure':
      return translate('תיבת אוצר');
    case 'interval':
      return translate('כל {0} דקות', count);
    case 'goal':
      return value
        ? translate('היעד "{0}" הושג', isolateNoWrap(goalNames().get(value) ?? value))
        : translate('יעד הושג (עוד לא נבחר)');
    case 'follow':
      return translate('עוקב חדש');
    case 'subscribe':
      return translate('מנוי חדש');
    case 'first_activity':
      return translate('פעילות ראשונה של צופה');
    case 'join':
      return translate('כניסה לשידור');
    case 'share':
      if (n <= 1) return translate('שיתוף של השידור');
      return once
        ? translate('{0} שיתופים של צופה (פעם אחת)', count)
        : translate('כל {0} שיתופים של צופה', count);
  }
}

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
export const defaultRuleName = (rule: Pick<AutomationRule, 'trigger' | 'value'>): string =>
  withoutDirectionMarks(nameByTrigger(rule));

function nameByTrigger({ trigger, value: typed }: Pick<AutomationRule, 'trigger' | 'value'>): string {
  const value = typed.trim();
  switch (trigger) {
    case 'gift_named':
      return value ? translate('מתנה: {0}', value) : translate('מתנה מסוימת');
    case 'gift_min':
      return translate('מתנה של {0} מטבעות ומעלה', formatHe(countOf(value, 1)));
    case 'command':
      return value ? translate('פקודה: {0}', value) : translate('פקודה');
    case 'chat':
      return value ? translate('הודעה עם "{0}"', value) : translate('הודעה בצ׳אט');
    case 'like':
      return translate('{0} לייקים', formatHe(countOf(value, Number(defaultTriggerValue('like')))));
    default:
      return triggerInfo()[trigger].name;
  }
}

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
