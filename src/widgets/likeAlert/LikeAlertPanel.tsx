import { colorOr, stringOr } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import { HexColorField } from '@/overlay/editing/HexColorField';
import { settingFields } from '@/overlay/editing/settingFields';
import type { SettingsPanelProps } from '@/overlay/widgetContract';

export default function LikeAlertPanel({ widget, setSetting }: SettingsPanelProps) {
  const { text, number, seg } = settingFields(widget, setSetting, stringOr);
  return (
    <>
      {text('message', translate('הודעה'), { fallback: translate('שלח/ה לייקים ❤️'), max: 200 })}
      {number('seconds', translate('כמה זמן מוצג'), { fallback: 3, min: 1, max: 15, unit: translate('שנ׳') })}
      {seg('theme', translate('עיצוב'), {
        options: [
          ['hearts', translate('לבבות')],
          ['butterfly', translate('פרפרים')],
        ],
        fallback: 'hearts',
      })}
      <HexColorField
        label={translate('צבע')}
        value={colorOr(widget.settings.color, '#ff3d6e')}
        onChange={picked => setSetting('color', picked, true)}
      />
    </>
  );
}
