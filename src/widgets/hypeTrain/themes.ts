/*
 * Builds the table of the hype train's three themes, with translated names and descriptions and a
 * colour each, and registers it under the widget's name.
 */
import { translate, translatedOnce } from '@/core/model/text/translate';
import { registerThemes, type ThemeTable } from '@/overlay/looks/registerThemes';
import { type MeterLook, meterTheme } from '@/overlay/meters/drawing/meterTheme';

/**
 * Types the entries of the table below, so a new theme needs its id here as well as a row there.
 */
export type HypeTrainThemeId = 'stadium' | 'rail' | 'rocket';

export const hypeTrainThemes = translatedOnce(
  (): ThemeTable<MeterLook<HypeTrainThemeId>> => [
    meterTheme('stadium', translate('אצטדיון'), translate('הקהל קם שורה אחרי שורה בכל רמה'), '#ffd447'),
    meterTheme(
      'rail',
      translate('רכבת ניאון'),
      translate('קרון חדש מתחבר בכל רמה, והרכבת דוהרת לפי הקצב'),
      '#3ef4ff',
    ),
    meterTheme('rocket', translate('טיל'), translate('טיל שטס בין כוכבים, הלהבה גדלה לפי הקצב'), '#ff8a3d'),
  ],
);

export const hypeTrainTheme = registerThemes('hypeTrain', hypeTrainThemes);
