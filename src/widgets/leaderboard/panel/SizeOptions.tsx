/*
 * Sets the sizes of text, pictures and row gaps, and where the title stands. All but the picture
 * size take their limits from the boardSizes table.
 */
import { translate } from '@/core/model/text/translate';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import { settingFields } from '@/overlay/editing/settingFields';
import { tableFields } from '@/overlay/editing/tableFields';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { boardSizes, faceSizes } from '../board/options';

export function SizeOptions(panel: SettingsPanelProps) {
  const { widget, setSetting } = panel;
  const { slider, seg } = tableFields(boardSizes, panel);
  // Worked out from the current settings, so the limits of the picture slider can't come from a
  // fixed table. Its fallback may be a fraction and is rounded after the spread, which would
  // otherwise put the raw one back.
  const face = faceSizes(widget.settings);
  return (
    <SettingsSection title={translate('גדלים')}>
      {slider('fontSize', translate('גודל הטקסט'), {
        // Of the pictures, too, which stand below.
        hint: translate('הטבלה תמיד נכנסת כולה בווידג׳ט. כדי שהכול יגדל עוד, מגדילים את הווידג׳ט עצמו'),
      })}
      {settingFields(widget, setSetting).slider('avatarSize', translate('גודל התמונות'), {
        ...face,
        fallback: Math.round(face.fallback),
      })}
      {slider('spacing', translate('רווח בין השורות'))}
      {seg('titleAlign', translate('יישור הכותרת'), [
        ['center', translate('מרכז')],
        ['start', translate('לצד')],
      ])}
    </SettingsSection>
  );
}
