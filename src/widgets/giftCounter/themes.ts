/** The looks of gift challenges, and the lists that their settings choose from. */
import { hexToRgb, luminance, mixColors } from '@/core/model/text/format';
import { translate, translatedOnce } from '@/core/model/text/translate';
import type { LookTheme } from '@/overlay/looks';
import { momentTheme, registerThemes, type ThemeTable } from '@/overlay/looks/registerThemes';

/**
 * Every theme gives all of these colours, so a colour that the streamer leaves empty has something
 * to fall back on. They may be hex or rgba; whatever compares brightness has to pass them through
 * toHexColor first.
 */
export interface GiftChallengeTheme extends LookTheme {
  font: string;
  accent: string;
  count: string;
  target: string;
  title: string;
  /** The gradient of everything that fills up. */
  bar1: string;
  bar2: string;
}

/**
 * A function and not a plain list, so that the names and descriptions are translated when the
 * table is asked for and not while the module loads. The ids are what settings store, so renaming
 * one cuts off the widgets that were saved with it.
 */
export const giftChallengeThemes = translatedOnce(
  (): ThemeTable<GiftChallengeTheme> => [
    {
      id: 'classic',
      name: translate('קלאסי'),
      description: translate('מתנה גדולה וזוהרת, מספר אדום ופס התקדמות'),
      font: 'Rubik',
      accent: '#fe2c55',
      count: '#fe2c55',
      target: '#ffffff',
      title: '#ffffff',
      bar1: '#fe2c55',
      bar2: '#ff8fa3',
      glow: { style: 'soft', color: '#fe2c55' },
    },
    {
      id: 'bare',
      name: translate('חשוף¦bare'),
      description: translate('בלי כרטיס: המתנה והמספרים על הווידאו'),
      font: 'Rubik',
      accent: '#ffffff',
      count: '#ffffff',
      target: 'rgba(255, 255, 255, 0.7)',
      title: '#ffffff',
      bar1: '#ffffff',
      bar2: '#ffd1dc',
      glow: { style: 'shadow', color: '#ffffff' },
    },
    {
      id: 'neon',
      name: translate('ניאון'),
      description: translate('זוהר ניאון בסגנון סייברפאנק'),
      font: 'Rubik',
      accent: '#00f0ff',
      count: '#00f0ff',
      target: '#ff4dff',
      title: '#e8fdff',
      bar1: '#00f0ff',
      bar2: '#ff4dff',
      glow: { style: 'neon', color: '#00f0ff' },
    },
    {
      id: 'galaxy',
      name: translate('גלקסיה'),
      description: translate('חלל סגול עם כוכבים'),
      font: 'Rubik',
      accent: '#b26bff',
      count: '#f0abfc',
      target: '#e9d5ff',
      title: '#ffffff',
      bar1: '#7c3aed',
      bar2: '#f472b6',
      glow: { style: 'neon', color: '#b26bff' },
    },
    {
      id: 'gold',
      name: translate('זהב'),
      description: translate('גימור זהב יוקרתי של VIP'),
      font: 'Rubik',
      accent: '#ffcc33',
      count: '#ffd34d',
      target: '#fff4c2',
      title: '#fff8e1',
      bar1: '#b8860b',
      bar2: '#ffe17a',
      glow: { style: 'soft', color: '#ffcc33' },
    },
    {
      id: 'ice',
      name: translate('קרח'),
      description: translate('גבישי קרח כחולים'),
      font: 'Rubik',
      accent: '#7dd3fc',
      count: '#e0f7ff',
      target: '#7dd3fc',
      title: '#ffffff',
      bar1: '#38bdf8',
      bar2: '#e0f7ff',
      glow: { style: 'soft', color: '#7dd3fc' },
    },
    {
      id: 'fire',
      name: translate('אש'),
      description: translate('להבות אדומות וכתומות'),
      font: 'Rubik',
      accent: '#ff6a00',
      count: '#ffb02e',
      target: '#ffe0b3',
      title: '#ffffff',
      bar1: '#ff2d00',
      bar2: '#ffc400',
      glow: { style: 'strong', color: '#ff6a00' },
    },
    {
      id: 'glass',
      name: translate('זכוכית'),
      description: translate('כרטיס שקוף ובהיר עם מסגרת לבנה'),
      font: 'Assistant',
      accent: '#ffffff',
      count: '#ffffff',
      target: 'rgba(255, 255, 255, 0.75)',
      title: '#ffffff',
      bar1: '#ffffff',
      bar2: '#c7f9ff',
      glow: { style: 'soft', color: '#ffffff' },
    },
    {
      id: 'minimal',
      name: translate('מינימלי'),
      description: translate('נקי ופשוט'),
      font: 'Assistant',
      accent: '#e5e7eb',
      count: '#ffffff',
      target: '#9ca3af',
      title: '#d1d5db',
      bar1: '#e5e7eb',
      bar2: '#ffffff',
      glow: { style: 'shadow', color: '#e5e7eb' },
    },
    {
      id: 'arcade',
      name: translate('ארקייד'),
      description: translate('פיקסלים ופס בלבנים, כמו משחק ישן'),
      font: 'Courier New',
      accent: '#39ff14',
      count: '#39ff14',
      target: '#ffe600',
      title: '#ffffff',
      bar1: '#39ff14',
      bar2: '#ffe600',
      glow: { style: 'outline', color: '#39ff14' },
    },
    {
      id: 'candy',
      name: translate('סוכריה'),
      description: translate('ורוד מתוק ופס מפוספס'),
      font: 'Rubik',
      accent: '#ff5fa2',
      count: '#ff2e88',
      target: '#7a2350',
      title: '#5b1238',
      bar1: '#ff5fa2',
      bar2: '#ffc2dc',
      glow: { style: 'soft', color: '#ff5fa2' },
    },
    {
      id: 'royal',
      name: translate('מלכותי'),
      description: translate('קטיפה סגולה עם זהב'),
      font: 'Georgia',
      accent: '#f5c542',
      count: '#f5c542',
      target: '#e9d5ff',
      title: '#fdf4ff',
      bar1: '#a855f7',
      bar2: '#f5c542',
      glow: { style: 'soft', color: '#f5c542' },
    },
    {
      id: 'tiktok',
      name: 'TikTok',
      description: translate('הצבעים של טיקטוק: טורקיז ואדום'),
      font: 'Rubik',
      accent: '#25f4ee',
      count: '#ffffff',
      target: '#25f4ee',
      title: '#ffffff',
      bar1: '#25f4ee',
      bar2: '#fe2c55',
      glow: { style: 'neon', color: '#25f4ee' },
    },
  ],
);

/**
 * Takes whatever was stored as the theme. An id that no theme has still yields a theme: the
 * settings test passes one and gets the colours of classic.
 */
export const giftChallengeTheme = (id: unknown): GiftChallengeTheme => momentTheme(giftChallengeThemes(), id);

// Runs once when the module is loaded, and hands over the function itself, so that the table is
// not built here.
registerThemes('giftCounter', giftChallengeThemes);

/**
 * These lists are both the choices that the settings accept and the source of the types, so a new
 * entry needs a shape that draws it. Saved widgets hold these words.
 */
export const giftChallengeTiles = ['auto', 'stack', 'card', 'ring', 'line', 'orb', 'gauge'] as const;
/**
 * The automatic choice is no shape of its own: tileShape turns it into a card in bar mode and a
 * stack otherwise, so drawing code never meets it.
 */
export type TileShape = Exclude<(typeof giftChallengeTiles)[number], 'auto'>;

export const giftChallengeTransitions = ['fade', 'slide', 'up', 'zoom', 'flip'] as const;
/**
 * The rotator looks up its component by these names, so each one needs an entry in the table of
 * ChallengeRotator.
 */
export const giftChallengeRotatorStyles = ['classic', 'deck', 'ticker'] as const;
export const giftChallengeBarStyles = ['classic', 'lanes', 'tubes'] as const;

type ThemeColor = 'accent' | 'count' | 'target' | 'title' | 'bar1' | 'bar2';

/** The settings that take the place of a theme's colours. */
export const giftChallengeColorKeys = {
  accent: 'accent',
  countColor: 'count',
  targetColor: 'target',
  titleColor: 'title',
  barStart: 'bar1',
  barEnd: 'bar2',
} as const satisfies Record<string, ThemeColor>;
/**
 * The names of the settings, not of the theme's colours: barStart is a key here, bar1 is not.
 */
export type ColorKey = keyof typeof giftChallengeColorKeys;

/**
 * Object.keys only promises strings; the cast holds because the object is a constant with just
 * these keys. Reading the colours and writing the CSS variables both go through this list, so a
 * new pair above reaches both.
 */
export const colorKeys = Object.keys(giftChallengeColorKeys) as ColorKey[];

/**
 * Only the long form counts: #abc does not match and ends up as white in toHexColor.
 */
const sixDigits = /^#[0-9a-f]{6}$/i;
/**
 * Takes commas or spaces between the channels. The pattern has no end, so an alpha after the third
 * number is passed over.
 */
const channelsOf = /^rgba?\(\s*(\d+)[\s,]+(\d+)[\s,]+(\d+)/;

/** As colour inputs take it. */
export function toHexColor(color: string): string {
  // Returned as it came, capitals included.
  if (sixDigits.test(color)) return color;
  // Index 0 is the whole match, so the three channels are at 1 to 3.
  const channels = channelsOf.exec(color)?.slice(1, 4);
  if (!channels) return '#ffffff';
  // Each channel is cut to 255 and padded to two digits: rgb(1 2 300) becomes #0102ff. Without the
  // padding a small channel would shorten the colour.
  return `#${channels.map(channel => Math.min(255, Number(channel)).toString(16).padStart(2, '0')).join('')}`;
}

/**
 * The highest luminance that letters may have on a light panel; lighter ones are darkened or
 * replaced by the ink.
 */
const lightest = 0.42;
/**
 * The lowest luminance that letters may have on a dark panel; darker ones are mixed with white.
 */
const darkest = 0.7;
const ink = '#2a2433';

/** A theme chooses its letters for its own panel; on the streamer's they have to be read as well. */
export function readableOn(tone: 'light' | 'dark', color: string): string {
  // Also turns a translucent colour into a solid one, so the result is always plain hex without
  // the alpha.
  const hex = toHexColor(color);
  const light = luminance(hex);
  // The share of white grows with the distance to the bound: a luminance of 0.4 gives 0.3 / 0.6,
  // so one half, and black gives 0.7. The luminance is below 0.7 here, so the divisor cannot be 0.
  if (tone === 'dark')
    return light < darkest ? mixColors(hex, '#ffffff', (darkest - light) / (1 - light)) : hex;
  // Already dark enough for a light panel. From here on the luminance is above 0.42, which keeps
  // the division at the end from meeting a 0.
  if (light <= lightest) return hex;
  // White that is only darkened would be a grey.
  const channels = hexToRgb(hex);
  // Nearly equal channels count as colourless: the neon title #e8fdff spans only 23 and becomes
  // ink, while #ffd1dc spans 46 and keeps its pink.
  const isColorless = Math.max(...channels) - Math.min(...channels) < 32;
  // The lighter the colour, the more black: a luminance of 0.84 gives 1 - 0.42 / 0.84, so one
  // half, and one just above the bound hardly changes.
  return isColorless ? ink : mixColors(hex, '#000000', 1 - lightest / light);
}
