/*
 * Holds the looks a streamer can choose for the card, each a full set of accent, letter colours,
 * ring, sparks, layout and transitions. The table goes through translatedOnce as a function, since
 * its names and descriptions are translated texts. Registering it gives lastGiftTheme, which
 * settings.ts calls with a widget's settings to get one look. That look's accent is then used
 * unless the settings hold a usable colour of their own.
 */
import { translate, translatedOnce } from '@/core/model/text/translate';
import type { LookTheme } from '@/overlay/looks';
import { registerThemes, type ThemeTable } from '@/overlay/looks/registerThemes';
import type { EnterTransition, ExitTransition } from '@/overlay/transitions/rules';

export type SparkShape = 'star' | 'dot' | 'flake' | 'diamond';

/**
 * None of the fields added here is optional, so a new look has to decide on each of them.
 */
export interface LastGiftTheme extends LookTheme {
  /** Colours the whole card unless the streamer picks another. */
  accent: string;
  /** Of the sender's name. */
  letters: { top: string; bottom: string; depth: string };
  /** What turns behind the gift. */
  ring: 'rays' | 'neon' | 'frost' | 'sunburst' | 'none';
  sparks: SparkShape;
  /**
   * Of the looks below only minimal uses the row; the others stack.
   */
  layout: 'stack' | 'row';
  /** How many steps deep the letters are; 0 for flat ones. */
  depth: number;
  /**
   * Names from the shared overlay transitions, so a look can only pick ones that exist there.
   */
  in: EnterTransition;
  out: ExitTransition;
}

/**
 * Settings store the id under theme, so a renamed one no longer matches widgets already saved. The
 * glow has its own colour and doesn't follow the accent: royal is violet with a golden glow, and
 * in gold both values must be changed together to stay alike.
 */
export const lastGiftThemes = translatedOnce(
  (): ThemeTable<LastGiftTheme> => [
    {
      id: 'gold',
      name: translate('זהב'),
      description: translate('המתנה מרחפת בהילה עם קרני אור מסתובבות, כותרת זהב תלת־ממדית וגל הדף בכל מתנה'),
      accent: '#ffb21a',
      letters: { top: '#ffffff', bottom: '#c9d4ef', depth: '#5d6886' },
      ring: 'rays',
      sparks: 'star',
      layout: 'stack',
      depth: 7,
      in: 'dropBounce',
      out: 'fadeScaleOut',
      glow: { style: 'soft', color: '#ffb21a', target: 'art' },
    },
    {
      id: 'neon',
      name: translate('ניאון'),
      description: translate('טבעת ניאון מסתובבת ואותיות של שלט זוהר'),
      accent: '#ff3fd2',
      letters: { top: '#e9fdff', bottom: '#8ff4ff', depth: '#126a7a' },
      ring: 'neon',
      sparks: 'dot',
      layout: 'stack',
      depth: 0,
      in: 'flickerIn',
      out: 'flickerOut',
      glow: { style: 'neon', color: '#ff3fd2', target: 'text' },
    },
    {
      id: 'ice',
      name: translate('קרח'),
      description: translate('גביש קרח, פתיתי שלג ואותיות כחלחלות קפואות'),
      accent: '#6fd3ff',
      letters: { top: '#ffffff', bottom: '#d8f2ff', depth: '#3f7fa6' },
      ring: 'frost',
      sparks: 'flake',
      layout: 'stack',
      depth: 5,
      in: 'fadeScale',
      out: 'fadeScaleOut',
      glow: { style: 'soft', color: '#8fdcff', target: 'art' },
    },
    {
      id: 'royal',
      name: translate('מלכותי'),
      description: translate('סגול וזהב, זר דפנה סביב המתנה ושמש מלכותית מאחוריה'),
      accent: '#a35cff',
      letters: { top: '#fff8e6', bottom: '#f3d27a', depth: '#7a5212' },
      ring: 'sunburst',
      sparks: 'diamond',
      layout: 'stack',
      depth: 6,
      in: 'dropBounce',
      out: 'fadeScaleOut',
      glow: { style: 'soft', color: '#f3c74f', target: 'art' },
    },
    {
      id: 'minimal',
      name: translate('מינימלי'),
      description: translate('שורה קטנה ונקייה: המתנה, השם והשווי'),
      accent: '#ffb21a',
      letters: { top: '#ffffff', bottom: '#ffffff', depth: '#000000' },
      ring: 'none',
      sparks: 'dot',
      layout: 'row',
      depth: 0,
      in: 'slideUp',
      out: 'fadeScaleOut',
      glow: { style: 'shadow', color: '#000000', target: 'text' },
    },
  ],
);

/**
 * Takes the whole settings object, not an id. lastGiftLook calls it once and hands the result on
 * to lastGiftAccent, so theme and accent come from the same look.
 */
export const lastGiftTheme = registerThemes('lastGift', lastGiftThemes);
