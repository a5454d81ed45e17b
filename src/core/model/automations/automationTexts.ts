/** The words of the automations: what each trigger, audience and step is called, and the order in which they are offered. */

import { translate, translatedOnce } from '../text/translate';
import type { AutomationAudience, TriggerType } from './automations';
import { type ActionType, stepKinds } from './steps';
import type { ActionInfo } from './steps/stepKind';
import { isolateNoWrap } from './steps/words';

/** Names of the icon set. */
export type AutomationIcon =
  | 'coin'
  | 'gift'
  | 'heart'
  | 'share'
  | 'user'
  | 'star'
  | 'keyboard'
  | 'chat'
  | 'eye'
  | 'sparkle'
  | 'target'
  | 'clock'
  | 'users'
  | 'lock'
  | 'crown'
  | 'video'
  | 'music'
  | 'bell'
  | 'mic'
  | 'monitor'
  | 'globe'
  | 'wheel'
  | 'trophy';

export type TriggerFamily = 'gifts' | 'likes' | 'social' | 'chat' | 'entrances';

export interface TriggerInfo {
  family: TriggerFamily;
  icon: AutomationIcon;
  name: string;
  hint: string;
}

export const triggerInfo = translatedOnce(
  (): Record<TriggerType, TriggerInfo> => ({
    gift_min: {
      family: 'gifts',
      icon: 'coin',
      name: translate('מתנה בשווי'),
      hint: translate('לפחות מספר מטבעות'),
    },
    gift_named: {
      family: 'gifts',
      icon: 'gift',
      name: translate('מתנה מסוימת'),
      hint: translate('מתנה אחת שתבחר'),
    },
    gift_any: {
      family: 'gifts',
      icon: 'gift',
      name: translate('כל מתנה'),
      hint: translate('כל מתנה שנשלחת'),
    },
    like: { family: 'likes', icon: 'heart', name: translate('לייקים'), hint: translate('כל כמה לייקים') },
    share: {
      family: 'social',
      icon: 'share',
      name: translate('שיתוף'),
      hint: translate('מישהו שיתף את השידור'),
    },
    follow: {
      family: 'social',
      icon: 'user',
      name: translate('עוקב חדש'),
      hint: translate('מישהו התחיל לעקוב'),
    },
    subscribe: {
      family: 'social',
      icon: 'star',
      name: translate('מנוי'),
      hint: translate('מנוי חדש (Super Fan)'),
    },
    treasure: {
      family: 'gifts',
      icon: 'gift',
      name: translate('תיבת אוצר'),
      hint: translate('צופה הפיל תיבת אוצר'),
    },
    command: {
      family: 'chat',
      icon: 'keyboard',
      name: translate('פקודה בצ׳אט'),
      hint: translate('מילה או משפט, כמו {0}', isolateNoWrap('!dance')),
    },
    chat: {
      family: 'chat',
      icon: 'chat',
      name: translate('הודעה בצ׳אט'),
      hint: translate('כל הודעה, או הודעה עם מילה'),
    },
    join: {
      family: 'entrances',
      icon: 'eye',
      name: translate('כניסה לשידור'),
      hint: translate('צופה נכנס לשידור'),
    },
    first_activity: {
      family: 'entrances',
      icon: 'sparkle',
      name: translate('פעילות ראשונה'),
      hint: translate('הפעם הראשונה שצופה פעיל'),
    },
    goal: {
      family: 'social',
      icon: 'target',
      name: translate('יעד הושג'),
      hint: translate('יעד מעמוד היעדים הגיע למטרה'),
    },
    interval: {
      family: 'chat',
      icon: 'clock',
      name: translate('כל כמה דקות'),
      hint: translate('פעם בכמה דקות, בזמן שידור'),
    },
  }),
);

export interface AudienceInfo {
  icon: AutomationIcon;
  name: string;
  hint: string;
  /** As the sentence of a rule says it; empty where it says nothing, or the viewers' own names. */
  shortName: string;
}

export const audienceInfo = translatedOnce(
  (): Record<AutomationAudience, AudienceInfo> => ({
    all: { icon: 'users', name: translate('כולם'), hint: translate('כל מי שבשידור'), shortName: '' },
    followers: {
      icon: 'heart',
      name: translate('עוקבים'),
      hint: translate('רק מי שעוקב אחריך'),
      shortName: translate('עוקבים'),
    },
    subscribers: {
      icon: 'star',
      name: translate('מנויים'),
      hint: translate('Super Fans בלבד'),
      shortName: translate('מנויים'),
    },
    moderators: {
      icon: 'lock',
      name: translate('מודים'),
      hint: translate('המנחים של השידור'),
      shortName: translate('מודים'),
    },
    top_gifter: {
      icon: 'crown',
      name: translate('מלך המתנות'),
      hint: translate('מי שנתן הכי הרבה בשידור'),
      shortName: translate('מלך המתנות'),
    },
    users: { icon: 'user', name: translate('צופים מסוימים'), hint: translate('שמות שתבחר'), shortName: '' },
  }),
);

export const actionInfo = translatedOnce(
  () =>
    Object.fromEntries(Object.entries(stepKinds).map(([type, kind]) => [type, kind.info()])) as Record<
      ActionType,
      ActionInfo
    >,
);

/** In the order in which the editor offers them. */
export const triggerKinds = (): TriggerType[] => Object.keys(triggerInfo()) as TriggerType[];

export interface Placeholder {
  /** What is put into the text; the same in every language, since stored texts hold it. */
  token: string;
  hint: string;
}

/** Offered for the address of a webhook. */
export const webhookPlaceholders = translatedOnce((): readonly Placeholder[] => [
  { token: '{nickname}', hint: translate('שם הצופה') },
  { token: '{username}', hint: translate('שם המשתמש (@)') },
  { token: '{giftname}', hint: translate('שם המתנה') },
  { token: '{coins}', hint: translate('מטבעות') },
  { token: '{repeatcount}', hint: translate('כמות') },
  { token: '{comment}', hint: translate('ההודעה') },
]);

/** Keys that stand between braces in a key sequence, by their names in upper case. Any other is shown as written. */
export const keyNames = translatedOnce(
  (): ReadonlyMap<string, string> =>
    new Map([
      ['ENTER', 'Enter'],
      ['ESC', 'Esc'],
      ['TAB', 'Tab'],
      ['BACKSPACE', 'Backspace'],
      ['BS', 'Backspace'],
      ['DEL', 'Delete'],
      ['DELETE', 'Delete'],
      ['UP', '↑'],
      ['DOWN', '↓'],
      ['LEFT', '←'],
      ['RIGHT', '→'],
      ['HOME', 'Home'],
      ['END', 'End'],
      ['PGUP', 'PgUp'],
      ['PGDN', 'PgDn'],
      ['INSERT', 'Insert'],
      ['SPACE', translate('רווח')],
    ]),
);

/** The goals that a rule can wait for, by the keys of their links, in the order in which they are offered. */
export const goalNames = translatedOnce(
  (): ReadonlyMap<string, string> =>
    new Map([
      ['goal-likes', translate('יעד לייקים')],
      ['goal-follows', translate('יעד עוקבים')],
      ['goal-coins', translate('יעד מתנות')],
      ['goal-heartme', translate('יעד Heart Me')],
      ['goal-followers', translate('יעד עוקבים לערוץ')],
      ['goal-shares', translate('יעד שיתופים')],
    ]),
);
