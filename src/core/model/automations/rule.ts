/** Small questions about a rule, and the rules and steps that a streamer begins with. */

import type { IconName } from '@/core/kit/drawings/iconNames';
import { defaultActionOf, newAutomation } from '../data/newRecords';
import { templateOf, translate } from '../text/translate';
import type { AutomationAction, AutomationRule } from './automations';
import type { ActionType } from './steps';
import { type TriggerType, triggerKinds } from './triggers';

export const isGiftTrigger = (trigger: TriggerType): boolean => triggerKinds[trigger].isGift === true;

/** What a trigger begins with; most have nothing to set. */
export const defaultTriggerValue = (trigger: TriggerType): string => triggerKinds[trigger].firstValue ?? '';

/** Without the viewer's role the rule doesn't run. */
export const roleMayBeMissing = ({
  audience,
  trigger,
}: Pick<AutomationRule, 'audience' | 'trigger'>): boolean =>
  ['followers', 'subscribers', 'moderators'].includes(audience) && triggerKinds[trigger].hidesRole === true;

/** Shown on an action screen. */
export const isScreenAction = ({ type }: Pick<AutomationAction, 'type'>): boolean =>
  type === 'media' || type === 'alert';

/** A step as the editor adds it to a rule with that trigger. */
export function newAction(type: ActionType, trigger?: TriggerType): AutomationAction {
  const action = defaultActionOf(type);
  if (type === 'media') return { ...action, duration: 0 };
  if (type !== 'alert' && type !== 'tts') return action;
  // Most triggers have no gift to thank for, and those without an event nobody: viewers would read "Thank you, Viewer!".
  const isForSomebody = !trigger || triggerKinds[trigger].events.length > 0;
  return { ...action, text: isForSomebody ? translate('תודה {שם}!') : '' };
}

/** What the chat bot writes, unless the streamer has other words. */
export function firstBotMessage(trigger: TriggerType): string {
  switch (trigger) {
    case 'follow':
      return translate('תודה {שם} על המעקב! 💚');
    case 'interval':
      return translate('אל תשכחו לעקוב ולשתף את השידור!');
    case 'join':
      return translate('ברוך הבא {שם}!');
    case 'gift_min':
    case 'gift_named':
      return translate('תודה {שם} על {מתנה}!');
    default:
      // Nothing was given that could be named.
      return translate('תודה {שם}!');
  }
}

/** What the look designer writes below a gift's video. */
export const firstGiftMessage = (): string => translate('תודה על {המתנה}!');

// untranslated: rules without a group are stored under it in every language
export const defaultGroup = 'כללי';

/** The group's name in the language of the interface. It is compared and stored again, so it holds no marks of direction. */
export const groupLabel = ({ group }: Pick<AutomationRule, 'group'>): string =>
  templateOf(group.trim() || defaultGroup);

/** The group of the sounds page's quick alerts. New ones are stored under it in every language. */
export const soundAlertGroup = 'צלילים';

/** On the automations page a streamer may move a rule into the group by its translated name. */
export const isSoundAlert = ({ group }: Pick<AutomationRule, 'group'>): boolean =>
  group === soundAlertGroup || group === translate(soundAlertGroup);

export const templateRule = (group: string, fields: Partial<AutomationRule>): AutomationRule => ({
  ...newAutomation(group),
  ...fields,
});

export interface RuleTemplate {
  id: string;
  icon: IconName;
  title: string;
  description: string;
  /** A new rule each time, in the language of the interface. */
  build(): AutomationRule;
}

export const ruleTemplates = (): readonly RuleTemplate[] => [
  {
    id: 'thanks',
    icon: 'gift',
    title: translate('תודה על כל מתנה'),
    description: translate('טקסט על המסך עם שם הצופה והמתנה'),
    build: () =>
      templateRule(translate('מתנות'), {
        name: translate('תודה על מתנה'),
        trigger: 'gift_any',
        actions: [{ ...newAction('alert'), text: translate('תודה {שם} על {מתנה}!') }],
      }),
  },
  {
    id: 'follow-sound',
    icon: 'music',
    title: translate('צליל לעוקב חדש'),
    description: translate('נגן צליל קצר בכל פעם שמישהו עוקב'),
    build: () =>
      templateRule(translate('עוקבים ושיתופים'), {
        name: translate('צליל לעוקב חדש'),
        trigger: 'follow',
        actions: [newAction('sound')],
      }),
  },
  {
    id: 'likes-clip',
    icon: 'heart',
    title: translate('סרטון על 1,000 לייקים'),
    description: translate('כל 1,000 לייקים מכל הצופים יחד'),
    build: () =>
      templateRule(translate('לייקים'), {
        name: translate('סרטון כל 1,000 לייקים'),
        trigger: 'like',
        value: '1000',
        actions: [newAction('media')],
      }),
  },
  {
    id: 'personal',
    icon: 'star',
    title: translate('פקודה אישית לצופה'),
    description: translate('צופה קבוע כותב משפט שלו ומקבל סרטון משלו'),
    build: () =>
      templateRule(translate('פקודות'), {
        trigger: 'command',
        audience: 'users',
        actions: [newAction('media')],
      }),
  },
];
