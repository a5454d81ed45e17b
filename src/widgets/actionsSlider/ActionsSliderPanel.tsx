import { colorOr, stringOr } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import { HexColorField } from '@/overlay/editing/HexColorField';
import { GlowLookLink } from '@/overlay/editing/look/GlowLookLink';
import { settingFields } from '@/overlay/editing/settingFields';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { sliderSettings, usualTextColor } from './rules';

export default function ActionsSliderPanel({ widget, setSetting }: SettingsPanelProps) {
  const { settings } = widget;
  const { seg, text, number } = settingFields(widget, setSetting, stringOr);
  const { layout } = sliderSettings(settings);
  return (
    <>
      {seg('layout', translate('פריסה'), {
        options: [
          ['cards', translate('כרטיסים')],
          ['list', translate('רשימה')],
          ['grid', translate('רשת')],
          ['ticker', translate('שורה זורמת')],
          ['line', translate('שורה')],
        ],
        fallback: 'cards',
      })}
      {text('title', translate('כותרת'), { fallback: translate('מה כל מתנה עושה'), max: 200 })}
      {layout === 'ticker'
        ? seg('speed', translate('מהירות'), {
            options: [
              ['slow', translate('איטי')],
              ['medium', translate('בינוני')],
              ['fast', translate('מהיר')],
            ],
            fallback: 'slow',
          })
        : number(
            'seconds',
            layout === 'list' ? translate('שניות לכל שורה בגלילה') : translate('שניות לכל החלפה'),
            {
              fallback: 4,
              min: 2,
              max: 30,
              unit: translate('שנ׳'),
            },
          )}
      {layout === 'list' &&
        number('rows', translate('כמה שורות נראות'), {
          fallback: 5,
          min: 2,
          max: 10,
          unit: translate('שורות¦unit'),
        })}
      <HexColorField
        label={translate('צבע הטקסט')}
        value={colorOr(settings.textColor, usualTextColor)}
        onChange={picked => setSetting('textColor', picked, true)}
      />
      <GlowLookLink />
      <p className="small muted">
        {translate('מציג את האקשנים הפעילים שמופעלים במתנה מסוימת או במתנה בשווי.')}
      </p>
    </>
  );
}
