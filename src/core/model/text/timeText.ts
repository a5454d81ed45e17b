/** Times as the dashboard writes them. */
import { twoDigits } from './format';
import { currentLanguage, translate, translatedOnce } from './translate';

const clock = new Intl.DateTimeFormat('he-IL', { hour: '2-digit', minute: '2-digit', hourCycle: 'h23' });
const clockWithSeconds = new Intl.DateTimeFormat('he-IL', {
  hour: '2-digit',
  minute: '2-digit',
  second: '2-digit',
  hourCycle: 'h23',
});

/** For the browser's own texts: the language of now, with the digits that all of the program has. */
export const currentLocale = (): string => `${currentLanguage().code}-u-nu-latn`;

/** Dates as the language of now writes them. */
export const dateFormat = (options: Intl.DateTimeFormatOptions = {}): (() => Intl.DateTimeFormat) =>
  translatedOnce(() => new Intl.DateTimeFormat(currentLocale(), options));

const longDate = dateFormat({ weekday: 'long', day: 'numeric', month: 'long' });
const dateOfOtherYear = dateFormat({ day: 'numeric', month: 'long', year: 'numeric' });

export const timeOfDay = (at: number, withSeconds = true): string =>
  (withSeconds ? clockWithSeconds : clock).format(at);

/** How long something has been going on: 1:05, 1:02:05. */
export function clockDuration(ms: number): string {
  const total = Math.max(0, Math.floor(ms / 1000));
  const hours = Math.floor(total / 3600);
  const minutes = Math.floor(total / 60) % 60;
  const seconds = twoDigits(total % 60);
  return hours > 0 ? `${hours}:${twoDigits(minutes)}:${seconds}` : `${minutes}:${seconds}`;
}

export function durationWords(ms: number): string {
  const minutes = Math.max(0, Math.round(ms / 60_000));
  if (minutes < 1) return translate('פחות מדקה');
  if (minutes < 60) return translate('{0} ד׳', minutes);
  return translate('{0} ש׳ {1} ד׳', Math.floor(minutes / 60), minutes % 60);
}

/** The day inside a sentence, where many languages begin it with a small letter. */
export function dayLabel(at: number, now = Date.now()): string {
  const midnight = new Date(now);
  midnight.setHours(0, 0, 0, 0);
  if (at >= midnight.getTime()) return translate('היום');
  // By the calendar, not by 24 hours: the days on which the clocks change are longer or shorter.
  midnight.setDate(midnight.getDate() - 1);
  if (at >= midnight.getTime()) return translate('אתמול');
  const isThisYear = new Date(at).getFullYear() === new Date(now).getFullYear();
  return (isThisYear ? longDate : dateOfOtherYear)().format(at);
}

/** The day where a text begins with it. */
export function dayHeading(at: number): string {
  const label = dayLabel(at);
  return label.charAt(0).toLocaleUpperCase(currentLocale()) + label.slice(1);
}
