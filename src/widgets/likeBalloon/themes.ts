/*
 * Lists the balloon's themes, each with an id, a translated name and description, and a colour,
 * and registers them under `likeBalloon`. The table is typed by the union of ids and built inside
 * a function, so `translate` is called only when that function runs.
 */
import { translate, translatedOnce } from '@/core/model/text/translate';
import { registerThemes, type ThemeTable } from '@/overlay/looks/registerThemes';
import { type MeterLook, meterTheme } from '@/overlay/meters/drawing/meterTheme';

/**
 * The table below is typed by this union, so a new theme needs its id here as well as an entry
 * there.
 */
export type LikeBalloonThemeId = 'party' | 'heart' | 'bubble' | 'hotair' | 'cluster';

export const likeBalloonThemes = translatedOnce(
  (): ThemeTable<MeterLook<LikeBalloonThemeId>> => [
    meterTheme(
      'party',
      translate('בלון מסיבה'),
      translate('בלון גומי מבריק שמתנפח ומתפוצץ לקונפטי'),
      '#ff4f7b',
    ),
    meterTheme('heart', translate('לב מבריק'), translate('בלון לב מנייר כסף'), '#ff6fae'),
    meterTheme('bubble', translate('בועת מסטיק'), translate('בועה ורודה שגדלה עד שהיא מתפקעת'), '#ff9ad5'),
    meterTheme(
      'hotair',
      translate('כדור פורח'),
      translate('כדור פורח מפוספס שמתנפח ועולה עם הלייקים, והלהבה מתלקחת בכל לייק'),
      '#ff3d5a',
    ),
    meterTheme(
      'cluster',
      translate('צרור בלונים'),
      translate('חמישה בלונים שמתמלאים אחד אחרי השני ומתפוצצים בשרשרת'),
      '#ff4f7b',
    ),
  ],
);

export const likeBalloonTheme = registerThemes('likeBalloon', likeBalloonThemes);
