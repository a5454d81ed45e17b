/*
 * Edits the text widget: a field for the words and one for the size of the letters.
 */
import { numberOr, stringOr } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import { SizeField } from '@/overlay/editing/SizeField';
import { settingFields } from '@/overlay/editing/settingFields';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { textSettings } from './settings';

export default function TextPanel({ widget, setSetting }: SettingsPanelProps) {
  // The field takes its limits from the same table that the view reads its size with, so the two
  // can't drift apart. A stored size that is no number shows as the usual one.
  const { size } = textSettings;
  const { text } = settingFields(widget, setSetting, stringOr);
  return (
    <>
      {text('text', translate('הטקסט'), { rows: 2, max: 500 })}
      <SizeField
        label={translate('גודל הטקסט')}
        min={size.min!}
        max={size.max!}
        value={numberOr(widget.settings.size, size.usual)}
        onChange={next => setSetting('size', next, true)}
      />
    </>
  );
}
