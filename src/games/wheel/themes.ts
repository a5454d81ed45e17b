/*
 * Holds how the wheel can look: the styles in which a result is drawn, the table of colour themes,
 * and the ink for text on a slice. Styles and themes are plain rows inside functions, so they are
 * read by calling `wheelStyles()` or `wheelThemes()`. `wheelStyle` and `wheelTheme` accept an
 * unknown value and give back a typed one. Loading the module also registers the themes, while
 * `sliceInk` depends on no theme and judges a colour string by itself.
 */
import { hexColor, hexToRgb } from '@/core/model/text/format';
import { translate, translatedOnce } from '@/core/model/text/translate';
import type { LookTheme } from '@/overlay/looks';
import { momentTheme, registerThemes, type ThemeTable } from '@/overlay/looks/registerThemes';

/** How a result is drawn from the options. */
export type WheelStyle = 'wheel' | 'strip' | 'cards';

interface WheelStyleRow {
  id: WheelStyle;
  name: string;
  description: string;
}

export const wheelStyles = translatedOnce((): readonly WheelStyleRow[] => [
  { id: 'wheel', name: translate('גלגל'), description: translate('גלגל עם נורות ומחוג שמתקתק על כל משבצת') },
  {
    id: 'strip',
    name: translate('פס תיבות'),
    description: translate('שורת קלפים שרצה ונעצרת על הזוכה, כמו פתיחת תיבה'),
  },
  {
    id: 'cards',
    name: translate('חפיסת קלפים'),
    description: translate('הקלפים מתערבבים, אחד נשלף, נמתח, ומתהפך לתוצאה'),
  },
]);

/**
 * Compares strictly, so 'strip' stays 'strip', while 'Strip', undefined or a number gives 'wheel'.
 * A new style needs its row in `wheelStyles`, or its id would end up as 'wheel' here too.
 */
export const wheelStyle = (value: unknown): WheelStyle =>
  wheelStyles().find(({ id }) => id === value)?.id ?? 'wheel';

/**
 * The length of `slices` decides where colours repeat. With five colours and six options the sixth
 * would get the first colour again, right beside the first option; `sliceColors` then moves it on
 * to the second colour. A palette therefore needs at least two different colours at its start.
 */
export interface WheelThemeRow extends LookTheme {
  /** Of the font catalogue. */
  font: string;
  /** Options without a colour of their own take these in turn. */
  slices: readonly string[];
  /** Light, middle and dark, for everything made of metal. */
  rim: readonly [light: string, middle: string, dark: string];
  stud: string;
  bulb: string;
  hub: string;
  /** Of the labels on a bare wheel. */
  ink: string;
  cardBack: string;
  /** A wheel without any background, on which the video is seen, and how it is drawn. */
  bare?: 'ring' | 'pop' | 'glass';
}

/**
 * Themes with a background of their own leave `bare` out; chrome, pop and glass set it, each to
 * its own way of drawing.
 */
export const wheelThemes = translatedOnce(
  (): ThemeTable<WheelThemeRow> => [
    {
      id: 'royal',
      name: translate('זהב מלכותי'),
      description: translate('חישוק זהב עם ניטים ונורות, משבצות ארגמן ולילה, וקרני אור מאחורי הזוכה.'),
      font: 'cinzel',
      slices: ['#9e1328', '#17112a', '#c79a2a', '#5c0b1c', '#241a3d'],
      rim: ['#fff2b0', '#e2b23a', '#7a5208'],
      stud: '#fff6cf',
      bulb: '#ffe9a6',
      hub: '#e2b23a',
      ink: '#fff6dc',
      cardBack: '#7d0f20',
      glow: { on: true, style: 'soft', target: 'both', color: '#ffcf4a', amt: 40 },
    },
    {
      id: 'neon',
      name: translate('ניאון'),
      description: translate('משבצות כהות עם קווי ניאון תכלת וורוד, ונורות שמהבהבות בצבעים.'),
      font: 'orbitron',
      slices: ['#0b1d33', '#1c0b33', '#082a2e', '#2a0b2a'],
      rim: ['#b6fbff', '#22e3ff', '#0a4f66'],
      stud: '#ff3fd1',
      bulb: '#7af0ff',
      hub: '#22e3ff',
      ink: '#e9fdff',
      cardBack: '#0b2a3f',
      glow: { on: true, style: 'soft', target: 'both', color: '#22e3ff', amt: 45 },
    },
    {
      id: 'candy',
      name: translate('ממתקים'),
      description: translate('צבעים עליזים, חישוק לבן עבה ופונט עגול. מתאים לשידור שמח.'),
      font: 'fredoka',
      slices: ['#ff5d8f', '#ffc145', '#3ddc97', '#4cc9f0', '#9d6bff'],
      rim: ['#ffffff', '#ffe3f0', '#d16b9a'],
      stud: '#ff5d8f',
      bulb: '#fff7c2',
      hub: '#ffffff',
      ink: '#ffffff',
      cardBack: '#ff5d8f',
      glow: { on: false, style: 'shadow', target: 'both', color: '#ff5d8f', amt: 35 },
    },
    {
      id: 'chrome',
      name: translate('טבעת כרום'),
      description: translate('טבעת פלדה חלולה בלי רקע: המשחק נראה דרך מרכז הגלגל. מתאים לשידורי משחק.'),
      font: 'russo',
      bare: 'ring',
      slices: ['#1f242e', '#c8102e', '#4b5566', '#8a95a5'],
      rim: ['#ffffff', '#aeb8c4', '#4a5463'],
      stud: '#ffffff',
      bulb: '#ffffff',
      hub: '#c9d2dc',
      ink: '#f4f7fa',
      cardBack: '#2b313c',
      glow: { on: false, style: 'shadow', target: 'both', color: '#aeb8c4', amt: 35 },
    },
    {
      id: 'pop',
      name: translate('פופ קומיקס'),
      description: translate('צבעים שטוחים וקווי מתאר שחורים עבים, כמו מדבקה. בלי רקע, נקרא על כל משחק.'),
      font: 'luckiest',
      bare: 'pop',
      slices: ['#ffd60a', '#ff3b30', '#0a84ff', '#2fd158', '#ff2d92'],
      rim: ['#ffffff', '#ffd60a', '#111111'],
      stud: '#111111',
      bulb: '#ffffff',
      hub: '#ffffff',
      ink: '#ffffff',
      cardBack: '#ff3b30',
      glow: { on: false, style: 'shadow', target: 'both', color: '#ffd60a', amt: 35 },
    },
    {
      id: 'glass',
      name: translate('ויטראז׳'),
      description: translate('זכוכית צבעונית שקופה למחצה עם קווי עופרת וזהב. בלי רקע, המשחק מאיר דרכה.'),
      font: 'righteous',
      bare: 'glass',
      slices: ['#0d47a1', '#b0123f', '#e0a800', '#1b7a3a', '#6a1b9a', '#d35400'],
      rim: ['#fff1c1', '#e9c46a', '#141018'],
      stud: '#e9c46a',
      bulb: '#fff1c1',
      hub: '#e9c46a',
      ink: '#fff8e6',
      cardBack: '#3a1f5c',
      glow: { on: false, style: 'shadow', target: 'both', color: '#e9c46a', amt: 35 },
    },
  ],
);

// Runs on import, so the themes are registered under 'wheel' only once some module has loaded this
// one. It is given the function, not the rows.
registerThemes('wheel', wheelThemes);

export const wheelTheme = (id: unknown): WheelThemeRow => momentTheme(wheelThemes(), id);

/**
 * The rules test spells this value out, so a change here must be made there as well.
 */
export const darkInk = '#1c1020';

/** The colour in which a text reads best on a slice. */
export function sliceInk(color: string): string {
  // Names such as 'gold' get white ink however light they are, and `hexToRgb` sees only strings
  // that passed the pattern.
  if (!hexColor.test(color)) return '#ffffff';
  const [red, green, blue] = hexToRgb(color);
  // The three factors add up to 1, so the brightness runs from 0 to 1, with green counting most.
  // #ffc145 is 255, 193, 69: 197.4 / 255 is about 0.77, so it gets the dark ink. A slice at
  // exactly 0.62 still gets white.
  return (0.299 * red + 0.587 * green + 0.114 * blue) / 255 > 0.62 ? darkInk : '#ffffff';
}
