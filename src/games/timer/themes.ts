/*
 * Supplies the values a timer falls back to where the streamer has set nothing. The table of
 * designs sits inside a function, as its names and descriptions go through translate, and
 * registerThemes makes timerDesign out of it, which takes a widget's settings and gives back one
 * design. timerSettings fills empty colours, fonts and undecided switches from that design, and
 * hasPanel asks it for a ground. So picking another design changes just what the streamer has left
 * open.
 */
import { translate, translatedOnce } from '@/core/model/text/translate';
import type { LookTheme } from '@/overlay/looks';
import { registerThemes, type ThemeTable } from '@/overlay/looks/registerThemes';

/** What an empty setting of the widget stands for. */
export interface TimerDesign extends LookTheme {
  /**
   * How the digits change or are drawn. The design "flip" is the one with 'flip' and "led" the one
   * with 'seg'; the others roll on a 'reel'.
   */
  digits: 'reel' | 'flip' | 'seg';
  /**
   * Of the digits. timerSettings takes it while the streamer's own colour is empty, and reports
   * through isOwnFg which of the two it was.
   */
  fg: string;
  /**
   * In each design of the table the glow has this same colour, so the two have to be changed
   * together to stay matched.
   */
  accent: string;
  /** Of the panel; empty where the design has none. */
  bg: string;
  /**
   * Used while the font setting is empty. Each one in the table is also among timerFonts.
   */
  font: string;
  /** Coins fly in when time is added. */
  coins: boolean;
  /** A line under the clock shows how much is left. */
  fuse: boolean;
}

/**
 * An empty bg, as in "gold", "flip" and "minimal", means no panel unless the streamer switches the
 * background on. In that case there is no colour of the design to use: for "gold" with no panel
 * colour set, timerSettings gets '' from bg and goes on to defaultPanelColor, #120d18.
 */
export const timerDesigns = translatedOnce(
  (): ThemeTable<TimerDesign> => [
    {
      id: 'gold',
      name: translate('זהב יוקרתי'),
      description: translate('ספרות זהב ענקיות שמתגלגלות כמו מכונת מזל'),
      digits: 'reel',
      fg: '#ffd35c',
      accent: '#ffd35c',
      bg: '',
      font: 'Rubik',
      coins: true,
      fuse: true,
      glow: { style: 'soft', color: '#ffd35c' },
    },
    {
      id: 'classic',
      name: translate('קלאסי'),
      description: translate('כרטיס כהה ונקי עם ספרות לבנות'),
      digits: 'reel',
      fg: '#ffffff',
      accent: '#ff2d55',
      bg: '#120d18',
      font: 'Rubik',
      coins: false,
      fuse: true,
      glow: { style: 'soft', color: '#ff2d55' },
    },
    {
      id: 'odometer',
      name: translate('מד מרחק'),
      description: translate('כל ספרה בחלון משלה ומתגלגלת בנפרד'),
      digits: 'reel',
      fg: '#f4f1ea',
      accent: '#ffb02e',
      bg: '#0c0c0f',
      font: 'Bahnschrift',
      coins: false,
      fuse: false,
      glow: { style: 'soft', color: '#ffb02e' },
    },
    {
      id: 'flip',
      name: translate('שעון מתהפך'),
      description: translate('כרטיסיות שמתהפכות ספרה אחרי ספרה'),
      digits: 'flip',
      fg: '#f5f5f5',
      accent: '#ff3b3b',
      bg: '',
      font: 'Bahnschrift',
      coins: false,
      fuse: false,
      glow: { style: 'shadow', color: '#ff3b3b' },
    },
    {
      id: 'neon',
      name: translate('ניאון'),
      description: translate('קווי אור זוהרים על רקע לילה'),
      digits: 'reel',
      fg: '#7df9ff',
      accent: '#ff3df2',
      bg: '#07060f',
      font: 'Bahnschrift',
      coins: false,
      fuse: true,
      glow: { style: 'neon', color: '#ff3df2' },
    },
    {
      id: 'glass',
      name: translate('זכוכית'),
      description: translate('לוח שקוף ומטושטש, ספרות רכות'),
      digits: 'reel',
      fg: '#ffffff',
      accent: '#a78bfa',
      bg: '#ffffff',
      font: 'Rubik',
      coins: false,
      fuse: true,
      glow: { style: 'soft', color: '#a78bfa' },
    },
    {
      id: 'led',
      name: translate('לד רטרו'),
      description: translate('תצוגת שבעה מקטעים כמו שעון דיגיטלי ישן'),
      digits: 'seg',
      fg: '#ff3b30',
      accent: '#3dff7a',
      bg: '#0a0a0a',
      font: 'Consolas',
      coins: false,
      fuse: false,
      glow: { style: 'neon', color: '#3dff7a' },
    },
    {
      id: 'minimal',
      name: translate('מינימלי'),
      description: translate('רק הספרות, בלי רקע'),
      digits: 'reel',
      fg: '#ffffff',
      accent: '#ffffff',
      bg: '',
      font: 'Rubik',
      coins: false,
      fuse: false,
      glow: { style: 'shadow', color: '#ffffff' },
    },
    {
      id: 'ring',
      name: translate('טבעת התקדמות'),
      description: translate('טבעת שמתרוקנת עם הזמן שנשאר'),
      digits: 'reel',
      fg: '#ffffff',
      accent: '#22d3ee',
      bg: '#0b0f17',
      font: 'Rubik',
      coins: false,
      fuse: false,
      glow: { style: 'neon', color: '#22d3ee' },
    },
  ],
);

/** The design of a widget, by its settings. */
export const timerDesign = registerThemes('timer', timerDesigns);

/**
 * Has the three fonts that designs use (Rubik, Bahnschrift, Consolas) and more. A design with a
 * new font needs it added here too, or its font is missing from this list. As const keeps the
 * names as literal types.
 */
export const timerFonts = [
  'Rubik',
  'Assistant',
  'Bahnschrift',
  'Impact',
  'Arial Black',
  'Segoe UI',
  'Consolas',
  'Georgia',
] as const;

/** The settings that follow the design while they are empty. */
export const timerColorKeys = ['color', 'accent', 'panel', 'font'] as const;
