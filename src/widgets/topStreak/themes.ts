/*
 * Lists the looks of the streak widget with their names, number fonts and default glow, and
 * registers them under the widget's kind. The panel draws its picker from the list, while the view
 * asks streakTheme for the look that a widget's settings select. The id of that look then decides
 * which counter component is drawn.
 */
import { translate, translatedOnce } from '@/core/model/text/translate';
import type { LookTheme } from '@/overlay/looks';
import { registerThemes, type ThemeTable } from '@/overlay/looks/registerThemes';

/**
 * The view maps every id to a counter in a Record, so a new id does not compile until it has one
 * there.
 */
export type StreakThemeId = 'combo' | 'flame' | 'arcade' | 'ring';

/**
 * The view loads this font and passes it to the styles as --font.
 */
interface StreakTheme extends LookTheme<StreakThemeId> {
  /** The catalogue's font for the numbers. */
  font: string;
}

/**
 * The list is built inside a function, so the texts are translated when it is asked for and not
 * when the module loads.
 */
export const streakThemes = translatedOnce(
  (): ThemeTable<StreakTheme> => [
    {
      id: 'combo',
      name: translate('קומבו'),
      description: translate('דרגות C עד SSS שצובעות את הכרטיס, מכה וניצוצות על כל מתנה'),
      font: 'russo',
      glow: { style: 'neon', target: 'art', amt: 55 },
    },
    {
      id: 'flame',
      name: translate('מונה להבה'),
      description: translate('להבה שגדלה ומשנה צבע עם הרצף'),
      font: 'bebas',
      glow: { style: 'soft', target: 'text', amt: 50 },
    },
    {
      id: 'arcade',
      name: translate('ארקייד'),
      description: translate('פיקסלים, COMBO ×37 ופס חיים של משחק'),
      font: 'pressstart',
      glow: { style: 'outline', target: 'text', amt: 60 },
    },
    {
      id: 'ring',
      name: translate('טבעת'),
      description: translate('קטן ושקט בהתחלה, טבעת שמתמלאת, כוכבים, כתר ופיצוץ ב־×250, ×500 ו־×1000'),
      font: 'russo',
      glow: { style: 'soft', target: 'text', amt: 40 },
    },
  ],
);

export const streakTheme = registerThemes('topStreak', streakThemes);

/** How the widget comes and goes in every look. */
export const streakTransition = { in: 'dropBounce', out: 'fadeScaleOut' } as const;
