import { colorOr, stringOr } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import { HexColorField } from '@/overlay/editing/HexColorField';
import { momentFields } from '@/overlay/editing/momentFields';
import { settingFields } from '@/overlay/editing/settingFields';
import type { SettingsPanelProps } from '@/overlay/widgetContract';

export default function FollowAlertPanel({ widget, setSetting }: SettingsPanelProps) {
  const { text, number, seg, toggle } = settingFields(widget, setSetting, stringOr);
  const { sound } = momentFields(widget, setSetting);
  return (
    <>
      {text('message', translate('הודעה מתחת לשם'), { fallback: translate('תודה על המעקב!'), max: 200 })}
      {number('seconds', translate('כמה זמן מוצג'), { fallback: 5, min: 1, max: 30, unit: translate('שנ׳') })}
      {seg('theme', translate('צורה'), {
        options: [
          ['ring', translate('עגול')],
          ['banner', translate('כרטיס')],
          ['gyro', translate('ג׳ירוסקופ')],
        ],
        fallback: 'ring',
      })}
      <HexColorField
        label={translate('צבע הזוהר')}
        value={colorOr(widget.settings.color, '#ff3d2e')}
        onChange={picked => setSetting('color', picked, true)}
      />
      {toggle('reverse', translate('תמונה בצד השני'), { fallback: false })}
      {sound('sound', 'volume', translate('צליל לכל עוקב (לא חובה)'))}
    </>
  );
}
