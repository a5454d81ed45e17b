/** Live events in words: as the dashboard lists them, and in the texts that streamers write. */

import { giftNameDefinite, giftNameHe } from '../gifts/giftNames';
import { formatHe, formatNumber } from '../text/numbers';
import { isolateSignedWords, isolateText, sentenceDirection } from '../text/textDirection';
import { translate, translatedOnce } from '../text/translate';
import type { LiveEvent, LiveEventType, LiveUser } from './events';

export interface EventKindInfo {
  label: string;
  /** A name of the icon set. */
  icon: 'gift' | 'user' | 'share' | 'crown' | 'chat' | 'eye' | 'heart';
  tone: 'gold' | 'accent' | 'info' | 'violet' | 'plain' | 'ok';
}

/** Every kind but the count of viewers, which is no event of a list. */
export type ListedEventType = Exclude<LiveEventType, 'viewers'>;

export const eventKindInfo = translatedOnce(
  (): Record<ListedEventType, EventKindInfo> => ({
    gift: { label: translate('מתנה'), icon: 'gift', tone: 'gold' },
    follow: { label: translate('עוקב חדש'), icon: 'user', tone: 'accent' },
    share: { label: translate('שיתוף'), icon: 'share', tone: 'info' },
    subscribe: { label: translate('מנוי'), icon: 'crown', tone: 'violet' },
    chat: { label: translate('צ׳אט'), icon: 'chat', tone: 'plain' },
    join: { label: translate('כניסה'), icon: 'eye', tone: 'ok' },
    like: { label: translate('לייקים'), icon: 'heart', tone: 'accent' },
    treasure: { label: translate('תיבת אוצר'), icon: 'gift', tone: 'gold' },
    donation: { label: translate('תרומה'), icon: 'heart', tone: 'gold' },
  }),
);

export function eventText(event: LiveEvent): string {
  switch (event.type) {
    case 'chat':
      return event.text;
    case 'gift':
      return event.count > 1 ? `${event.gift} ×${event.count}` : event.gift;
    case 'like':
      return translate('{0} לייקים', formatHe(event.count));
    case 'follow':
      return translate('עקיבה חדשה');
    case 'share':
      return translate('שיתוף של השידור');
    case 'join':
      return translate('כניסה לשידור');
    case 'subscribe':
      return translate('מנוי חדש');
    case 'donation':
      return translate(
        'תרומה של {0} {1}{2}',
        formatNumber(event.amount),
        event.currency,
        event.text ? `: ${event.text}` : '',
      );
    case 'treasure':
      return event.coins
        ? translate('תיבת אוצר של {0} מטבעות', formatHe(event.coins))
        : translate('תיבת אוצר');
    case 'viewers':
      return translate('{0} צופים', formatHe(event.count));
  }
}

/** Each name once, in the order of first appearance, with "×" and how often when it came more than once. */
export function collapseRepeats(names: readonly string[]): string[] {
  const counts = new Map<string, number>();
  for (const name of names) counts.set(name, (counts.get(name) ?? 0) + 1);
  return Array.from(counts, ([name, count]) => (count > 1 ? `${name} ×${count}` : name));
}

/** The name in such an entry. */
export const withoutCount = (entry: string): string => entry.replace(/ ×\d+$/, '');

interface EventValues {
  name: string;
  userName: string;
  gift: string;
  giftWithArticle: string;
  giftAsSent: string;
  count: string;
  coins: string;
  message: string;
  amount: string;
  parameters: string;
}

/** What may stand between braces in a streamer's text. */
// untranslated: the same in every language, since stored texts hold them
export const eventPlaceholders: ReadonlyMap<string, keyof EventValues> = new Map(
  Object.entries({
    name: ['שם', 'name', 'nickname'],
    userName: ['משתמש', 'user', 'username', 'uniqueid'],
    gift: ['מתנה', 'gift'],
    giftWithArticle: ['המתנה'],
    giftAsSent: ['giftname'],
    count: ['כמות', 'count', 'repeatcount', 'likecount'],
    coins: ['מטבעות', 'coins'],
    message: ['הודעה', 'message', 'comment'],
    amount: ['סכום', 'amount'],
    parameters: ['פרמטרים', 'params', 'commandparams'],
  } satisfies Record<keyof EventValues, string[]>).flatMap(([value, names]) =>
    names.map(name => [name, value as keyof EventValues] as const),
  ),
);

/** What a text is about: an event, or only a viewer, as where a button is pressed for one. */
export type TextSubject = LiveEvent | { type?: undefined; user: LiveUser } | null | undefined;

function valuesOf(event: TextSubject, parameters: string): EventValues {
  const user = event && event.type !== 'viewers' ? event.user : null;
  const values: EventValues = {
    name: user ? user.name : translate('צופה'),
    userName: user?.id ?? '',
    gift: '',
    giftWithArticle: '',
    giftAsSent: '',
    count: '',
    coins: '',
    message: '',
    amount: '',
    parameters,
  };
  if (event?.type === 'gift') {
    values.gift = giftNameHe(event.gift);
    values.giftWithArticle = giftNameDefinite(event.gift);
    values.giftAsSent = event.gift;
  }
  if (event?.type === 'gift' || event?.type === 'like') values.count = String(event.count);
  if (event?.type === 'gift' || event?.type === 'treasure') values.coins = String(event.coins);
  if (event?.type === 'chat' || event?.type === 'donation') values.message = event.text;
  if (event?.type === 'donation') values.amount = `${formatNumber(event.amount)} ${event.currency}`.trim();
  return values;
}

/**
 * A streamer's text with the event's values in their places, to be spoken, sent or compared; `fillShownText` is for
 * texts that are read. All are filled at once: a viewer who is called "{message}" stays that. What no placeholder is
 * stays as typed.
 */
export const fillTemplate = (template: string, subject: TextSubject, parameters = ''): string =>
  fill(template, valuesOf(subject, parameters), value => value);

/** Whether the text tells of what happened, such as a gift, and not only to whom: without an event it would have holes. */
export const tellsOfEvent = (template: string): boolean =>
  Array.from(template.matchAll(places), ([, , inside]) => valueNamed(inside!)).some(
    value => value !== undefined && !['name', 'userName', 'parameters'].includes(value),
  );

/** The same for a screen. Names and messages keep their own direction, and leave that of the sentence alone. */
export function fillShownText(template: string, subject: TextSubject, parameters = ''): string {
  const filled = fill(template, valuesOf(subject, parameters), isolateText);
  return isolateSignedWords(filled, sentenceDirection(template.replace(places, ''), filled));
}

/** With the sign before it, which belongs to the value: "@{user}", "×{count}". */
const places = /((?:^|\s)[!@#×+])?\{([^{}]*)\}/g;

const fill = (template: string, values: EventValues, show: (value: string) => string): string =>
  template.replace(places, (typed, before = '', inside: string) => {
    const value = valueNamed(inside);
    return value ? before.slice(0, -1) + show(before.slice(-1) + values[value]) : typed;
  });

function valueNamed(inside: string): keyof EventValues | undefined {
  const name = inside.trim();
  return eventPlaceholders.get(name.toLowerCase()) ?? eventPlaceholders.get(name);
}
