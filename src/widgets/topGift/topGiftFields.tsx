import { colorOr } from '@/core/model/text/format';
import { HexColorField } from '@/overlay/editing/HexColorField';
import { settingFields } from '@/overlay/editing/settingFields';
import type { SettingsPanelProps } from '@/overlay/widgetContract';

/** The fields of this panel: a colour that isn't chosen is the design's. */
export const topGiftFields = (
  widget: SettingsPanelProps['widget'],
  setSetting: SettingsPanelProps['setSetting'],
) => ({
  ...settingFields(widget, setSetting),
  color: (key: string, label: string, ofDesign: string) => (
    <HexColorField
      label={label}
      value={colorOr(widget.settings[key], ofDesign)}
      onChange={color => setSetting(key, color, true)}
    />
  ),
});
