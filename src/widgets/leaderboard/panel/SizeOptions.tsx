import { translate } from '@/core/model/text/translate';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import { settingFields } from '@/overlay/editing/settingFields';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { boardFontSize } from '../board/options';
import { usualFaceSize } from '../board/useFaceSize';

export function SizeOptions({ widget, setSetting }: SettingsPanelProps) {
  const { slider, seg } = settingFields(widget, setSetting);
  return (
    <SettingsSection title={translate('גדלים')}>
      {slider('fontSize', translate('גודל הטקסט'), { fallback: 11, min: 6, max: 30 })}
      {slider('avatarSize', translate('גודל התמונות'), {
        // Until they are chosen, faces grow with the text.
        fallback: Math.round(usualFaceSize(boardFontSize(widget.settings))),
        min: 10,
        max: 60,
        hint: translate('הטבלה תמיד נכנסת כולה בווידג׳ט. כדי שהכול יגדל עוד, מגדילים את הווידג׳ט עצמו'),
      })}
      {slider('spacing', translate('רווח בין השורות'), { fallback: 4, min: 0, max: 20 })}
      {seg('titleAlign', translate('יישור הכותרת'), {
        options: [
          ['center', translate('מרכז')],
          ['start', translate('לצד')],
        ],
        fallback: 'center',
      })}
    </SettingsSection>
  );
}
