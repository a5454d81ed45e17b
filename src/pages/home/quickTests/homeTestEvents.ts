/*
 * Describes the test events that the home page can send. Each entry joins its texts and icon with
 * a function that builds the event, so the list stays constant and the user is filled in at
 * sending time.
 */
import type { IconName } from '@/core/kit/drawings/iconNames';
import type { LiveEvent, LiveUser } from '@/core/model/events/events';
import { translate } from '@/core/model/text/translate';

export interface HomeTestEvent {
  /**
   * Has to be unique in the list: it is the React key of the button and also tells which test is
   * on its way.
   */
  key: string;
  /**
   * Kept untranslated, since the list is built once at load; the card translates it when drawing.
   */
  label: string;
  icon: IconName;
  event: (user: LiveUser) => LiveEvent;
  /** Told when it has gone out. */
  sentText: string;
}

/** What the first steps and the empty feed send too. */
export const smallGift: HomeTestEvent = {
  key: 'gift',
  label: 'מתנה קטנה',
  icon: 'gift',
  event: user => ({ type: 'gift', user, gift: 'Rose', coins: 1, count: 1 }),
  sentText: 'נשלחה מתנה לבדיקה',
};

export const homeTestEvents: readonly HomeTestEvent[] = [
  smallGift,
  {
    key: 'bigGift',
    label: 'מתנה גדולה',
    icon: 'sparkle',
    event: user => ({ type: 'gift', user, gift: 'Lion', coins: 29_999, count: 1 }),
    sentText: 'נשלחה מתנה גדולה לבדיקה',
  },
  {
    key: 'follow',
    label: 'עוקב חדש',
    icon: 'user',
    event: user => ({ type: 'follow', user }),
    sentText: 'נשלח עוקב לבדיקה',
  },
  {
    key: 'share',
    label: 'שיתוף',
    icon: 'share',
    event: user => ({ type: 'share', user }),
    sentText: 'נשלח שיתוף לבדיקה',
  },
  {
    key: 'subscribe',
    label: 'מנוי',
    icon: 'crown',
    event: user => ({ type: 'subscribe', user }),
    sentText: 'נשלח מנוי לבדיקה',
  },
  {
    key: 'like',
    label: '15 לייקים',
    icon: 'heart',
    // One event that carries a count of 15, not fifteen events.
    event: user => ({ type: 'like', user, count: 15 }),
    sentText: 'נשלחו 15 לייקים לבדיקה',
  },
  {
    key: 'chat',
    label: 'הודעה בצ׳אט',
    icon: 'chat',
    // Translated inside the function, so the text is looked up at each sending and not at load.
    event: user => ({ type: 'chat', user, text: translate('היי, איזה כיף של שידור') }),
    sentText: 'נשלחה הודעה לבדיקה',
  },
  {
    key: 'join',
    label: 'כניסה לשידור',
    icon: 'eye',
    event: user => ({ type: 'join', user }),
    sentText: 'נשלחה כניסה לבדיקה',
  },
];
