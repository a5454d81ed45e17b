/*
 * Lists the three looks of the tap goal, each with an id, a translated name and description and a
 * colour, and registers them under the widget's kind.
 */
import { translate, translatedOnce } from '@/core/model/text/translate';
import { type MeterLook, meterLook } from '@/overlay/meters/drawing/meterLook';
import { type LookTable, registerLooks } from '@/overlay/moments/lookTheme';

/**
 * Given as a function, so that the translate calls needn't run while the module loads.
 */
export const tapGoalLooks = translatedOnce(
  (): LookTable<MeterLook> => [
    meterLook(
      'vault',
      translate('כספת'),
      translate('מנעול צירופים שנפרץ לייק אחרי לייק, והדלת נפתחת בסוף הסיבוב'),
      '#ffb238',
    ),
    meterLook(
      'koi',
      translate('בריכת קוי'),
      translate('דגים שוחים, ועלי לוטוס שוקעים עם כל לייק'),
      '#5fe3d0',
    ),
    meterLook(
      'hourglass',
      translate('שעון חול'),
      translate('החול יורד עם הלייקים, ובסוף הסיבוב השעון מתהפך'),
      '#ffcf7a',
    ),
  ],
);

export const tapGoalLook = registerLooks('tapGoal', tapGoalLooks);
