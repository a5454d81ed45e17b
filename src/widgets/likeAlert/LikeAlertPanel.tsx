/*
 * Draws the settings form of the like alert. The seconds and theme fields are bound to
 * likeAlertSettings, the same table the widget reads, so both sides share one range and one list
 * of choices. Message and colour are not in that table and have their fallbacks written out here.
 */
import { colorOr, stringOr } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import { HexColorField } from '@/overlay/editing/HexColorField';
import { settingFields } from '@/overlay/editing/settingFields';
import { tableFields } from '@/overlay/editing/tableFields';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { likeAlertSettings } from './settings';

export default function LikeAlertPanel(panel: SettingsPanelProps) {
  const { widget, setSetting } = panel;
  // The fallback message and colour are repeated in LikeAlertWidget, so change both places
  // together or the panel will show something the card does not.
  const { text } = settingFields(widget, setSetting, stringOr);
  const { number, seg } = tableFields(likeAlertSettings, panel);
  return (
    <>
      {text('message', translate('הודעה'), { fallback: translate('שלח/ה לייקים ❤️'), max: 200 })}
      {number('seconds', translate('כמה זמן מוצג'), { unit: translate('שנ׳') })}
      {seg('theme', translate('עיצוב'), [
        ['hearts', translate('לבבות')],
        ['butterfly', translate('פרפרים')],
      ])}
      <HexColorField
        label={translate('צבע')}
        value={colorOr(widget.settings.color, '#ff3d6e')}
        onChange={picked => setSetting('color', picked, true)}
      />
    </>
  );
}
