/*
 * Lists the balloon's looks, each with an id, a translated name and description, and a colour, and
 * registers them under `likeBalloon`. The table is built inside a function given to
 * `translatedOnce`, so the calls of `translate` wait until that function is run.
 */
import { translate, translatedOnce } from '@/core/model/text/translate';
import { type MeterLook, meterLook } from '@/overlay/meters/drawing/meterLook';
import { type LookTable, registerLooks } from '@/overlay/moments/lookTheme';

export const likeBalloonLooks = translatedOnce(
  (): LookTable<MeterLook> => [
    meterLook(
      'party',
      translate('בלון מסיבה'),
      translate('בלון גומי מבריק שמתנפח ומתפוצץ לקונפטי'),
      '#ff4f7b',
    ),
    meterLook('heart', translate('לב מבריק'), translate('בלון לב מנייר כסף'), '#ff6fae'),
    meterLook('bubble', translate('בועת מסטיק'), translate('בועה ורודה שגדלה עד שהיא מתפקעת'), '#ff9ad5'),
    meterLook(
      'hotair',
      translate('כדור פורח'),
      translate('כדור פורח מפוספס שמתנפח ועולה עם הלייקים, והלהבה מתלקחת בכל לייק'),
      '#ff3d5a',
    ),
    meterLook(
      'cluster',
      translate('צרור בלונים'),
      translate('חמישה בלונים שמתמלאים אחד אחרי השני ומתפוצצים בשרשרת'),
      '#ff4f7b',
    ),
  ],
);

/**
 * Takes the function itself, not the table it returns.
 */
export const likeBalloonLook = registerLooks('likeBalloon', likeBalloonLooks);
