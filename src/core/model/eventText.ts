/** Live events as the dashboard lists them. */
import type { LiveEvent, LiveEventType } from './events';
import { formatNumber } from './format';
import { translate, translatedOnce } from './translate';

export interface EventKindInfo {
  label: string;
  /** A name of the icon set. */
  icon: 'gift' | 'user' | 'share' | 'crown' | 'chat' | 'eye' | 'heart';
  tone: 'gold' | 'accent' | 'info' | 'violet' | 'plain' | 'ok';
}

/** Every kind but the count of viewers, which is no event of a list. */
export type ListedEventType = Exclude<LiveEventType, 'viewers'>;

/**
 * The `Record` type makes the compiler ask for an entry for every listed kind, so a new event type
 * can't go without a label, icon and tone here.
 */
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

/**
 * Groups digits by a fixed locale, whatever language the words around the number are in: 1200
 * becomes 1,200.
 */
const hebrewGrouped = new Intl.NumberFormat('he-IL');

/**
 * There is no default case: under strict checks the compiler then reports an event type that has
 * no text here.
 */
export function eventText(event: LiveEvent): string {
  switch (event.type) {
    case 'chat':
      return event.text;
    case 'gift':
      // The count shows from 2 up and is not grouped: "Rose ×1200", but plain "Rose" for one.
      return event.count > 1 ? `${event.gift} ×${event.count}` : event.gift;
    case 'like':
      return translate('{0} לייקים', hebrewGrouped.format(event.count));
    case 'follow':
      return translate('עקיבה חדשה');
    case 'share':
      return translate('שיתוף של השידור');
    case 'join':
      return translate('כניסה לשידור');
    case 'subscribe':
      return translate('מנוי חדש');
    case 'donation':
      // The last placeholder brings its own colon, so a donation without a text ends right after
      // the currency.
      return translate(
        'תרומה של {0} {1}{2}',
        formatNumber(event.amount),
        event.currency,
        event.text ? `: ${event.text}` : '',
      );
    case 'treasure':
      // Zero coins take the shorter wording rather than telling of a chest of 0 coins.
      return event.coins
        ? translate('תיבת אוצר של {0} מטבעות', hebrewGrouped.format(event.coins))
        : translate('תיבת אוצר');
    case 'viewers':
      return translate('{0} צופים', hebrewGrouped.format(event.count));
  }
}

/** Each name once, in the order of first appearance, with "×" and how often when it came more than once. */
export function collapseRepeats(names: readonly string[]): string[] {
  // A Map keeps its keys in the order of first insertion, and raising a count doesn't move the
  // key. So a, b, a gives "a ×2", "b".
  const counts = new Map<string, number>();
  for (const name of names) counts.set(name, (counts.get(name) ?? 0) + 1);
  return Array.from(counts, ([name, count]) => (count > 1 ? `${name} ×${count}` : name));
}
