/*
 * Draws the slider's settings panel: the layout choice first, then the timing controls that fit
 * the chosen layout. A ticker is timed by a named speed and the other layouts by seconds, and a
 * list also asks how many rows are in sight. The keys given to seg and number are those of
 * sliderTable, which sliderSettings reads as well, so a key renamed there has to be renamed here
 * too.
 */
import { colorOr, stringOr } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import { HexColorField } from '@/overlay/editing/HexColorField';
import { GlowLookLink } from '@/overlay/editing/look/GlowLookLink';
import { settingFields } from '@/overlay/editing/settingFields';
import { tableFields } from '@/overlay/editing/tableFields';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { sliderSettings, sliderTable, usualTextColor } from './rules';

export default function ActionsSliderPanel(panel: SettingsPanelProps) {
  const { widget, setSetting } = panel;
  const { settings } = widget;
  // The title has no entry in sliderTable, so its field comes from settingFields and brings its
  // own fallback and limit.
  const { text } = settingFields(widget, setSetting, stringOr);
  const { seg, number } = tableFields(sliderTable, panel);
  // Read through sliderSettings, not from the raw settings: an unset or unknown layout counts as
  // 'cards' here just as it does in the widget.
  const { layout } = sliderSettings(settings);
  return (
    <>
      {seg('layout', translate('פריסה'), [
        ['cards', translate('כרטיסים')],
        ['list', translate('רשימה')],
        ['grid', translate('רשת')],
        ['ticker', translate('שורה זורמת')],
        ['line', translate('שורה')],
      ])}
      {text('title', translate('כותרת'), { fallback: translate('מה כל מתנה עושה'), max: 200 })}
      {layout === 'ticker'
        ? seg('speed', translate('מהירות'), [
            ['slow', translate('איטי')],
            ['medium', translate('בינוני')],
            ['fast', translate('מהיר')],
          ])
        : number(
            'seconds',
            layout === 'list' ? translate('שניות לכל שורה בגלילה') : translate('שניות לכל החלפה'),
            { unit: translate('שנ׳') },
          )}
      {layout === 'list' && number('rows', translate('כמה שורות נראות'), { unit: translate('שורות¦unit') })}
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
