import { translate } from '@/core/model/text/translate';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import { settingFields } from '@/overlay/editing/settingFields';
import { resetOf } from '@/overlay/editing/settingsReset';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { lastGiftDefaults as defaults } from './settings';

const keys = ['mode', 'holdSec', 'merge', 'minCoins', 'maxQueue', 'bigCoins', 'interrupt', 'stay'];

/** How gifts that come together wait for each other. */
export function QueueSection(panel: SettingsPanelProps) {
  const { widget, setSetting } = panel;
  const { toggle, seg, slider, number, coins } = settingFields(widget, setSetting);
  const newest = widget.settings.mode === 'newest';
  return (
    <SettingsSection open title={translate('תור המתנות')} reset={resetOf(panel, keys)}>
      {seg('mode', translate('כשמגיעות כמה מתנות ביחד'), {
        options: [
          ['queue', translate('אחת אחרי השנייה')],
          ['newest', translate('תמיד החדשה')],
        ],
        fallback: 'queue',
        hint: newest
          ? translate('כל מתנה חדשה מחליפה מיד את הקודמת')
          : translate('המתנות ממתינות בתור קצר, וכשהתור ארוך כל אחת מוצגת קצת פחות זמן'),
      })}
      {slider('holdSec', translate('כמה זמן כל מתנה מוצגת'), {
        fallback: defaults.holdSec,
        min: 1.5,
        max: 15,
        step: 0.5,
        show: seconds => translate('{0} שנ׳', seconds),
      })}
      {toggle('merge', translate('איחוד קומבו'), {
        description: translate('אותה מתנה מאותו צופה ברצף מתאחדת לכרטיס אחד עם ×מספר'),
      })}
      {coins('minCoins', translate('מתנה מינימלית'), {
        fallback: defaults.minCoins,
        min: 0,
        hint: translate('מתנות זולות יותר לא מוצגות'),
      })}
      {!newest &&
        number('maxQueue', translate('כמה מתנות לכל היותר בתור'), {
          fallback: defaults.maxQueue,
          min: 1,
          max: 30,
          hint: translate('כשהתור מלא, המתנה הקטנה הוותיקה יוצאת. מתנה גדולה אף פעם לא נזרקת'),
        })}
      {coins('bigCoins', translate('מתנה גדולה מ-'), {
        fallback: defaults.bigCoins,
        hint: translate('מתנה גדולה עוקפת את התור'),
      })}
      {toggle('interrupt', translate('מתנה גדולה קוטעת מתנה קטנה'), {
        description: translate('מתנה גדולה עולה מיד, גם אם מתנה קטנה עדיין מוצגת'),
      })}
      {toggle('stay', translate('המתנה האחרונה נשארת על המסך'), {
        description: translate('כשכבוי, הכרטיס יוצא אחרי הזמן שלו ומופיע שוב במתנה הבאה'),
      })}
    </SettingsSection>
  );
}
