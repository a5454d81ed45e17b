/** The words of the automations: what each trigger, audience and step is called, and the order in which they are offered. */

import { translate, translatedOnce } from '../text/translate';
import type { ActionType, AutomationAudience, TriggerType } from './automations';

/** A name or a command inside a sentence: it keeps its own direction and is never torn apart at the end of a line. */
export const isolateNoWrap = (text: string): string => `\u2068${text.replaceAll(' ', '\u00a0')}\u2069`;

export const triggerKinds: readonly TriggerType[] = [
  'gift_min',
  'gift_named',
  'gift_any',
  'like',
  'share',
  'follow',
  'subscribe',
  'treasure',
  'command',
  'chat',
  'join',
  'first_activity',
  'goal',
  'interval',
];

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

export const actionKinds: readonly ActionType[] = [
  'media',
  'sound',
  'alert',
  'tts',
  'chat',
  'keys',
  'obs_scene',
  'webhook',
  'wheel',
  'timer',
  'points',
];

export interface ActionInfo {
  icon: AutomationIcon;
  name: string;
  hint: string;
  /** Several of the kind, as in "one of 4 clips". */
  plural: string;
}

export const actionInfo = translatedOnce(
  (): Record<ActionType, ActionInfo> => ({
    media: {
      icon: 'video',
      name: translate('סרטון או תמונה'),
      hint: translate('מוצג במסך פעולות בשידור'),
      plural: translate('סרטונים'),
    },
    sound: {
      icon: 'music',
      name: translate('צליל'),
      hint: translate('קובץ שמע מהספרייה'),
      plural: translate('צלילים'),
    },
    alert: {
      icon: 'bell',
      name: translate('טקסט על המסך'),
      hint: translate('הודעה עם שם הצופה'),
      plural: translate('טקסטים'),
    },
    tts: {
      icon: 'mic',
      name: translate('הקראה בקול'),
      hint: translate('קול מחשב מקריא טקסט'),
      plural: translate('הקראות'),
    },
    chat: {
      icon: 'chat',
      name: translate('הודעה בצ׳אט'),
      hint: translate('הבוט כותב בצ׳אט (באפליקציה למחשב)'),
      plural: translate('הודעות'),
    },
    keys: {
      icon: 'keyboard',
      name: translate('הקשת מקלדת'),
      hint: translate('מקש במשחק או בתוכנה'),
      plural: translate('הקשות'),
    },
    obs_scene: {
      icon: 'monitor',
      name: translate('סצנה ב-OBS'),
      hint: translate('מעבר לסצנה אחרת'),
      plural: translate('סצנות'),
    },
    webhook: {
      icon: 'globe',
      name: 'Webhook',
      hint: translate('שליחה לתוכנה אחרת, כמו FiveM'),
      plural: translate('שליחות'),
    },
    wheel: {
      icon: 'wheel',
      name: translate('גלגל המזל'),
      hint: translate('מסובב את הגלגל מהמשחקים'),
      plural: translate('סיבובים¦spins'),
    },
    timer: {
      icon: 'clock',
      name: translate('טיימר'),
      hint: translate('מוסיף או מוריד שניות'),
      plural: translate('שינויי טיימר'),
    },
    points: {
      icon: 'trophy',
      name: translate('נקודות'),
      hint: translate('נותן או לוקח מהצופה'),
      plural: translate('שינויי נקודות'),
    },
  }),
);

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
