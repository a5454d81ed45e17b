/*
 * Lists the three looks of the hype train, each with an id, a translated name and description and
 * a colour, and registers them under the widget's name.
 */
import { translate, translatedOnce } from '@/core/model/text/translate';
import { type MeterLook, meterLook } from '@/overlay/meters/drawing/meterLook';
import { type LookTable, registerLooks } from '@/overlay/moments/lookTheme';

/**
 * The ids are plain strings here, so the compiler doesn't check them against a fixed set.
 */
export const hypeTrainLooks = translatedOnce(
  (): LookTable<MeterLook> => [
    meterLook('stadium', translate('אצטדיון'), translate('הקהל קם שורה אחרי שורה בכל רמה'), '#ffd447'),
    meterLook(
      'rail',
      translate('רכבת ניאון'),
      translate('קרון חדש מתחבר בכל רמה, והרכבת דוהרת לפי הקצב'),
      '#3ef4ff',
    ),
    meterLook('rocket', translate('טיל'), translate('טיל שטס בין כוכבים, הלהבה גדלה לפי הקצב'), '#ff8a3d'),
  ],
);

export const hypeTrainLook = registerLooks('hypeTrain', hypeTrainLooks);
