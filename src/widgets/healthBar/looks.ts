/*
 * Builds the table of the health bar's three looks, each with an id, a translated name and
 * description and a color, and registers it under `healthBar`. The rows are made in a callback, so
 * `translatedOnce` decides when the texts are translated.
 */
import { translate, translatedOnce } from '@/core/model/text/translate';
import { type MeterLook, meterLook } from '@/overlay/meters/drawing/meterLook';
import { type LookTable, registerLooks } from '@/overlay/moments/lookTheme';

export const healthBarLooks = translatedOnce(
  (): LookTable<MeterLook> => [
    meterLook(
      'hud',
      translate('מסך משחק'),
      translate('פס חיים עם חריצים, מספרי פגיעה וריפוי, ופעימה כשנשאר מעט'),
      '#ff3366',
    ),
    meterLook('hearts', translate('שורת לבבות'), translate('עשרה לבבות שמתרוקנים חצי אחרי חצי'), '#ff4d6d'),
    meterLook('shield', translate('מגן'), translate('מגן אנרגיה שמתפרק לשברים ונבנה מחדש'), '#46b6ff'),
  ],
);

export const healthBarLook = registerLooks('healthBar', healthBarLooks);
