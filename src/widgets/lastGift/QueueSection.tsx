/*
 * Shows the settings for gifts that arrive together: how they take turns, how long each stays,
 * which are too cheap and which count as big. The fields read and write through helpers bound to
 * the queue table. The chosen mode decides both the hint under the first field and whether the
 * queue length is offered.
 */
import { translate } from '@/core/model/text/translate';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import { resetOf } from '@/overlay/editing/settingsReset';
import { inSeconds } from '@/overlay/editing/sliderValues';
import { tableFields } from '@/overlay/editing/tableFields';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { queueSettings } from './settings';

/** How gifts that come together wait for each other. */
export function QueueSection(panel: SettingsPanelProps) {
  const { toggle, seg, slider, number, coins } = tableFields(queueSettings, panel);
  // Anything but 'newest', a missing mode included, counts as the queue.
  const newest = panel.widget.settings.mode === 'newest';
  // The reset takes its keys from the table, so it also covers `maxQueue` while that field is
  // hidden. Hiding it writes nothing: a length set earlier is still there when the streamer
  // returns to the queue.
  return (
    <SettingsSection open title={translate('תור המתנות')} reset={resetOf(panel, Object.keys(queueSettings))}>
      {seg(
        'mode',
        translate('כשמגיעות כמה מתנות ביחד'),
        [
          ['queue', translate('אחת אחרי השנייה')],
          ['newest', translate('תמיד החדשה')],
        ],
        newest
          ? translate('כל מתנה חדשה מחליפה מיד את הקודמת')
          : translate('המתנות ממתינות בתור קצר, וכשהתור ארוך כל אחת מוצגת קצת פחות זמן'),
      )}
      {slider('holdSec', translate('כמה זמן כל מתנה מוצגת'), {
        max: 15,
        step: 0.5,
        show: inSeconds,
      })}
      {toggle(
        'merge',
        translate('איחוד קומבו'),
        translate('אותה מתנה מאותו צופה ברצף מתאחדת לכרטיס אחד עם ×מספר'),
      )}
      {coins('minCoins', translate('מתנה מינימלית'), translate('מתנות זולות יותר לא מוצגות'))}
      {!newest &&
        number('maxQueue', translate('כמה מתנות לכל היותר בתור'), {
          hint: translate('כשהתור מלא, המתנה הקטנה הוותיקה יוצאת. מתנה גדולה אף פעם לא נזרקת'),
        })}
      {coins('bigCoins', translate('מתנה גדולה מ-'), translate('מתנה גדולה עוקפת את התור'))}
      {toggle(
        'interrupt',
        translate('מתנה גדולה קוטעת מתנה קטנה'),
        translate('מתנה גדולה עולה מיד, גם אם מתנה קטנה עדיין מוצגת'),
      )}
      {toggle(
        'stay',
        translate('המתנה האחרונה נשארת על המסך'),
        translate('כשכבוי, הכרטיס יוצא אחרי הזמן שלו ומופיע שוב במתנה הבאה'),
      )}
    </SettingsSection>
  );
}
