/*
 * Sets up the health bar's three themes, each with an id, two translated texts and a color, and
 * registers them under `healthBar`. The rows are built in a callback that `translatedOnce` runs.
 */
import { translate, translatedOnce } from '@/core/model/text/translate';
import { registerThemes, type ThemeTable } from '@/overlay/looks/registerThemes';
import { type MeterLook, meterTheme } from '@/overlay/meters/drawing/meterTheme';

/**
 * The type of the table below is bound to these ids, so a new theme needs its id here too.
 */
export type HealthBarThemeId = 'hud' | 'hearts' | 'shield';

export const healthBarThemes = translatedOnce(
  (): ThemeTable<MeterLook<HealthBarThemeId>> => [
    meterTheme(
      'hud',
      translate('מסך משחק'),
      translate('פס חיים עם חריצים, מספרי פגיעה וריפוי, ופעימה כשנשאר מעט'),
      '#ff3366',
    ),
    meterTheme('hearts', translate('שורת לבבות'), translate('עשרה לבבות שמתרוקנים חצי אחרי חצי'), '#ff4d6d'),
    meterTheme('shield', translate('מגן'), translate('מגן אנרגיה שמתפרק לשברים ונבנה מחדש'), '#46b6ff'),
  ],
);

export const healthBarTheme = registerThemes('healthBar', healthBarThemes);
