/*
 * Holds the themes among which the panel's picker offers a choice, and registers them under the
 * widget's kind. The view passes its settings to the registered reader and picks its component by
 * the id that comes back.
 */
import { translate, translatedOnce } from '@/core/model/text/translate';
import { registerThemes, type ThemeTable } from '@/overlay/looks/registerThemes';
import { type MeterLook, meterTheme } from '@/overlay/meters/drawing/meterTheme';

/**
 * These ids are also the keys of the component table in the view, so both must change together.
 */
export type TapGoalThemeId = 'vault' | 'koi' | 'hourglass';

export const tapGoalThemes = translatedOnce(
  (): ThemeTable<MeterLook<TapGoalThemeId>> => [
    meterTheme(
      'vault',
      translate('כספת'),
      translate('מנעול צירופים שנפרץ לייק אחרי לייק, והדלת נפתחת בסוף הסיבוב'),
      '#ffb238',
    ),
    meterTheme(
      'koi',
      translate('בריכת קוי'),
      translate('דגים שוחים, ועלי לוטוס שוקעים עם כל לייק'),
      '#5fe3d0',
    ),
    meterTheme(
      'hourglass',
      translate('שעון חול'),
      translate('החול יורד עם הלייקים, ובסוף הסיבוב השעון מתהפך'),
      '#ffcf7a',
    ),
  ],
);

export const tapGoalTheme = registerThemes('tapGoal', tapGoalThemes);
