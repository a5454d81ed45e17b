/*
 * Builds the settings form of the support link. Title, link and note go through plain text fields,
 * while design, icon and the two times are bound to the table that the widget reads, too. The
 * colour is written straight through `setSetting`. Times and the list of services appear while the
 * chosen design or icon needs them.
 */
import { colorOr, stringOr } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import { HexColorField } from '@/overlay/editing/HexColorField';
import { settingFields } from '@/overlay/editing/settingFields';
import { tableFields } from '@/overlay/editing/tableFields';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { supportLinkSettings } from './settings';

export default function SupportLinkPanel(panel: SettingsPanelProps) {
  const { widget, setSetting } = panel;
  // These are the raw values, not read through the table. A missing design is not 'pop' and a
  // missing icon is not 'auto', so empty settings show neither the times nor the services.
  const { settings } = widget;
  const { text } = settingFields(widget, setSetting, stringOr);
  const { seg, number } = tableFields(supportLinkSettings, panel);
  const seconds = translate('שנ׳');
  // A stay longer than the rhythm can be entered, such as 120 seconds with a rhythm of 30.
  // showCycle then stretches the period to 120 + 5 = 125 seconds.
  return (
    <>
      {seg('design', translate('עיצוב'), [
        ['pill', translate('שורה')],
        ['card', translate('כרטיס')],
        ['neon', translate('שלט ניאון')],
        ['pop', translate('קופץ מדי פעם')],
      ])}
      {text('title', translate('כותרת'), { fallback: translate('תמכו בשידור'), max: 200 })}
      {text('link', translate('הלינק'), {
        hint: translate('זה מה שהצופים יראו, למשל paypal.me/username'),
        max: 200,
        ltr: true,
      })}
      {text('note', translate('שורה מתחת ללינק'), {
        hint: translate('למשל: כל תמיכה עוזרת לשידור ❤'),
        max: 200,
      })}
      {seg('icon', translate('אייקון'), [
        ['heart', '♥'],
        ['coffee', '☕'],
        ['star', '★'],
        ['gift', '🎁'],
        ['auto', translate('לפי השירות')],
        ['none', translate('בלי')],
      ])}
      <HexColorField
        label={translate('צבע')}
        value={colorOr(settings.color, '#ff3d2e')}
        onChange={picked => setSetting('color', picked, true)}
      />
      {settings.design === 'pop' && (
        <>
          {number('every', translate('כל כמה זמן מופיע'), {
            min: 30,
            max: 3600,
            unit: seconds,
          })}
          {number('stay', translate('כמה זמן נשאר'), {
            min: 3,
            max: 120,
            unit: seconds,
          })}
        </>
      )}
      {settings.icon === 'auto' && (
        <p className="small muted">
          {translate('מזהה לבד את PayPal, Ko-fi, Patreon, Buy Me a Coffee, Streamlabs, ביט ופייבוקס מהלינק.')}
        </p>
      )}
    </>
  );
}
