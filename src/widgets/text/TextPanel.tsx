import { numberOr, stringOr } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import { SizeField } from '@/overlay/editing/SizeField';
import { settingFields } from '@/overlay/editing/settingFields';
import type { SettingsPanelProps } from '@/overlay/widgetContract';

export default function TextPanel({ widget, setSetting }: SettingsPanelProps) {
  const { text } = settingFields(widget, setSetting, stringOr);
  return (
    <>
      {text('text', translate('הטקסט'), { rows: 2, max: 500 })}
      <SizeField
        label={translate('גודל הטקסט')}
        min={8}
        max={60}
        value={numberOr(widget.settings.size, 18)}
        onChange={size => setSetting('size', size, true)}
      />
    </>
  );
}
