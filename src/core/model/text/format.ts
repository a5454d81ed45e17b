/** How overlays read settings and write figures. Settings may come from older versions, so nothing is trusted. */
import { isVisible } from '../viewers/username';
import { graphemesOf } from './textDirection';
import { translate } from './translate';

/** A style length of so many frame units; the stage sets the unit. */
export const unitSize = (units: number): string => `calc(var(--u) * ${units})`;

export const stringOr = (value: unknown, fallback: string): string =>
  typeof value === 'string' ? value : fallback;

export const nonEmptyOr = (value: unknown, fallback: string): string =>
  typeof value === 'string' && value !== '' ? value : fallback;

/** One of these, else the usual one. */
export const choiceOr = <T>(value: unknown, choices: readonly T[], fallback: NoInfer<T>): T =>
  choices.includes(value as T) ? (value as T) : fallback;

/** The number as it is stored, also one typed as text. */
export const numberOr = (value: unknown, fallback: number): number =>
  clampNumber(value, fallback, Number.NEGATIVE_INFINITY, Number.POSITIVE_INFINITY);

/** Numbers and numbers typed as text are held within the bounds; anything else gives the fallback as it is. */
export function clampNumber(value: unknown, fallback: number, min: number, max: number): number {
  const number =
    typeof value === 'number'
      ? value
      : typeof value === 'string' && value.trim()
        ? Number(value)
        : Number.NaN;
  return Number.isFinite(number) ? Math.min(max, Math.max(min, number)) : fallback;
}

/** Holds a share within 0 and 1. */
export const clampToUnit = (value: number): number => Math.min(1, Math.max(0, value));

/** Leaderboard titles that older versions stored by default, and what they are called now. */
export const captionTitleMap: ReadonlyMap<string, string> = new Map([
  ['מלכי הלייקים', 'טופ לייקים'],
  ['מלכי המתנות', 'טופ מתנות'],
  ['מלכי השיתופים', 'טופ שיתופים'],
  ['מלכי הצ׳אט', 'טופ צ׳אט'],
  ['מלכי הנקודות', 'טופ נקודות'],
]);

/** A stored caption passes the translator, so that a default saved in Hebrew shows in the page's language. */
export function captionText(value: unknown, fallback: string): string {
  const caption = stringOr(value, fallback);
  return translate(captionTitleMap.get(caption) ?? caption);
}

export const hexColor = /^#[0-9a-f]{6}$/i;

export const colorOr = (value: unknown, fallback: string): string =>
  typeof value === 'string' && hexColor.test(value) ? value : fallback;

export type RgbChannels = [red: number, green: number, blue: number];

export function hexToRgb(hex: string): RgbChannels {
  const packed = Number.parseInt(hex.slice(1), 16);
  return [(packed >> 16) & 255, (packed >> 8) & 255, packed & 255];
}

/** How bright a colour looks, from 0 to 1. */
export function luminance(hex: string): number {
  const [red, green, blue] = hexToRgb(hex);
  return (0.299 * red + 0.587 * green + 0.114 * blue) / 255;
}

/** The colour of letters that read best on a surface of that colour. */
export const inkOn = (color: string): string => (luminance(color) > 0.45 ? '#16111c' : '#ffffff');

/** The same on a colour that the streamer has chosen; undefined on that of the design, which has letters of its own. */
export const inkOnChosen = (color: string, ofDesign: string): string | undefined =>
  color === ofDesign ? undefined : inkOn(color);

/** The channels as styles take them inside `rgba()`. */
export const hexToRgbList = (hex: string): string => hexToRgb(hex).join(', ');

export function mixColors(from: string, to: string, fraction: number): string {
  const share = clampToUnit(fraction);
  const target = hexToRgb(to);
  const channels = hexToRgb(from).map((channel, i) => Math.round(channel + (target[i]! - channel) * share));
  return `rgb(${channels.join(', ')})`;
}

export const twoDigits = (value: number): string => String(value).padStart(2, '0');

/** A countdown: it shows a second until that second is over, so 00:00 means that the time is up. */
export function formatDuration(ms: number): string {
  const total = Math.max(0, Math.ceil(ms / 1000));
  const minutesAndSeconds = `${twoDigits(Math.floor(total / 60) % 60)}:${twoDigits(total % 60)}`;
  const hours = Math.floor(total / 3600);
  return hours > 0 ? `${hours}:${minutesAndSeconds}` : minutesAndSeconds;
}

/**
 * The letter for a viewer without a picture, or the emoji that the name begins with. The blessing that many Arabic names
 * begin with is a single sign, ten letters wide: its own first letter stands for it. Other names begin with a mark for
 * their direction, or a filler, which would leave the circle empty.
 */
export function initialOf(name: string): string {
  return graphemesOf(name.replace('\ufdfd', '\u0628')).find(isVisible) ?? '?';
}
