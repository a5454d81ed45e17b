/*
 * Lets a streamer edit the follow alert: its words, time, shape, colour, side and sound. The
 * fields come from shared helpers that are given the widget and its setter, so no state is kept
 * here.
 */
import { colorOr, stringOr } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import { HexColorField } from '@/overlay/editing/HexColorField';
import { momentFields } from '@/overlay/editing/momentFields';
import { settingFields } from '@/overlay/editing/settingFields';
import { tableFields } from '@/overlay/editing/tableFields';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { followAlertSettings } from './settings';

export default function FollowAlertPanel(panel: SettingsPanelProps) {
  const { widget, setSetting } = panel;
  const { text } = settingFields(widget, setSetting, stringOr);
  // Built on the table that the widget reads too, so the keys used with these three have to be in
  // it.
  const { number, seg, toggle } = tableFields(followAlertSettings, panel);
  const { sound } = momentFields(widget, setSetting);
  // The fallbacks of message and colour are written again in FollowAlertWidget; if they differed,
  // the panel would show something else than the screen.
  return (
    <>
      {text('message', translate('הודעה מתחת לשם'), { fallback: translate('תודה על המעקב!'), max: 200 })}
      {number('seconds', translate('כמה זמן מוצג'), { unit: translate('שנ׳') })}
      {seg('theme', translate('צורה'), [
        ['ring', translate('עגול')],
        ['banner', translate('כרטיס')],
        ['gyro', translate('ג׳ירוסקופ')],
      ])}
      <HexColorField
        label={translate('צבע הזוהר')}
        value={colorOr(widget.settings.color, '#ff3d2e')}
        onChange={picked => setSetting('color', picked, true)}
      />
      {toggle('reverse', translate('תמונה בצד השני'))}
      {sound('sound', 'volume', translate('צליל לכל עוקב (לא חובה)'))}
    </>
  );
}
