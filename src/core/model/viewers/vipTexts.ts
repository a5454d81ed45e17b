/** How VIP entrances are named and told of, on the page, in its editor and in the feed. */

import type { VipEntry } from '../data/appData';
import { eventPlaceholders } from '../events/eventText';
import {
  holdsRightToLeft,
  isolateSignedWords,
  isolateText,
  sentenceDirection,
  type TextDirection,
} from '../text/textDirection';
import { translate, translatedOnce } from '../text/translate';
import { normalizeUsername, visibleName } from './username';

export type VipTrigger = VipEntry['trigger'];
export type VipFrequency = VipEntry['frequency'];

/** In the order in which they are offered. */
export const vipTriggers = ['command', 'first_activity', 'join', 'gift'] as const satisfies VipTrigger[];
export const vipFrequencies = ['stream', 'day', 'always'] as const satisfies VipFrequency[];

interface TriggerInfo {
  name: string;
  /** For a filter. */
  short: string;
  /** Of the icon set. */
  icon: 'chat' | 'sparkle' | 'user' | 'gift';
  hint: string;
}

export const vipTriggerInfo = translatedOnce(
  (): Readonly<Record<VipTrigger, TriggerInfo>> => ({
    command: {
      name: translate('כותב משפט בצ׳אט'),
      short: translate('משפט בצ׳אט'),
      icon: 'chat',
      hint: translate('המשפט האישי שלו, למשל "דראקאריס!" או "40!". רק הוא יכול להפעיל אותו.'),
    },
    first_activity: {
      name: translate('בפעילות הראשונה בשידור'),
      short: translate('פעילות ראשונה'),
      icon: 'sparkle',
      hint: translate(
        'ההודעה, הלייק, המתנה או השיתוף הראשונים שלו בשידור. אמין יותר מכניסה, כי TikTok לא מדווח על כל כניסה בחדר עמוס.',
      ),
    },
    join: {
      name: translate('כשנכנס לשידור'),
      short: translate('כניסה'),
      icon: 'user',
      hint: translate('ברגע שהוא נכנס. בחדר עמוס TikTok לא מדווח על כל כניסה, אז לפעמים זה לא יקרה.'),
    },
    gift: {
      name: translate('כששולח מתנה'),
      short: translate('מתנה'),
      icon: 'gift',
      hint: translate('כל מתנה שהוא שולח, לפי "כמה פעמים" למטה.'),
    },
  }),
);

export const vipFrequencyInfo = translatedOnce(
  (): Readonly<Record<VipFrequency, { name: string; hint: string }>> => ({
    stream: {
      name: translate('פעם בשידור'),
      hint: translate('פעם אחת בכל שידור, גם אם יכתוב את המשפט שוב.'),
    },
    day: { name: translate('פעם ביום'), hint: translate('פעם אחת ביום, גם אם תעלה לכמה שידורים.') },
    always: {
      name: translate('בכל פעם'),
      hint: translate(
        'בכל פעם, עם לפחות 20 שניות בין הפעלה להפעלה, כדי שצופה לא יוכל להציף את השידור בקליפ שלו.',
      ),
    },
  }),
);

/** Empty where the viewer is known by the number alone. */
export function vipHandleLabel({ handle }: Pick<VipEntry, 'handle'>): string {
  const name = normalizeUsername(handle);
  return name && `@${name}`;
}

export const vipLabel = (vip: Pick<VipEntry, 'name' | 'handle'>): string =>
  vip.name.trim() || vipHandleLabel(vip) || translate('כניסה חדשה');

/** Which way a phrase is written and shown, wherever its exclamation mark stands. */
export const textDirection = (text: string): TextDirection => (holdsRightToLeft(text) ? 'rtl' : 'ltr');

/** Stands in the stored text of every language. */
// untranslated: the same in every language, since stored texts hold it
export const vipNameToken = '{שם}';

const places = /\{([^{}]*)\}/g;

/**
 * What stands on the screen. The name keeps its own direction, and leaves that of the sentence alone. It also comes where
 * the streamer wrote "{name}", as other texts have it.
 */
export function vipCaption({ message }: Pick<VipEntry, 'message'>, name: string): string {
  const withName = (shown: string) =>
    message.replace(places, (typed, inside: string) =>
      eventPlaceholders.get(inside.trim().toLowerCase()) === 'name' ? shown : typed,
    );
  return isolateSignedWords(withName(isolateText(name)).trim(), sentenceDirection(withName(''), name));
}

/** Who enters: as the streamer calls the viewer, else as the viewer does. */
export const vipShownName = ({ name, handle }: Pick<VipEntry, 'name' | 'handle'>, nickname = ''): string =>
  visibleName(name, nickname, normalizeUsername(handle)) || translate('הצופה');

/** Where an entrance plays: 0 is the widget for entrances, 1 to 8 are the action screens. */
export const placeShortLabel = (place: number): string =>
  place === 0 ? translate('רכיב VIP') : translate('מסך {0}', place);

export const placeLongLabel = (place: number): string =>
  place === 0 ? translate('רכיב כניסות VIP') : translate('מסך פעולות {0}', place);
