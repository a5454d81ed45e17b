/*
 * Draws the settings form of the points bubbles, along with two buttons that try out a win and a
 * loss. Text and color fields come from feedFields, the other fields from tableFields. A test is
 * sent as a feed action and stores no setting, so it goes another way than the edits.
 */
import { translate } from '@/core/model/text/translate';
import { testViewer } from '@/core/model/viewers/testViewer';
import { ButtonRow } from '@/overlay/editing/ButtonRow';
import { feedFields } from '@/overlay/editing/feedFields';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import { inPercent, inSeconds } from '@/overlay/editing/sliderValues';
import { TestButton } from '@/overlay/editing/TestButton';
import { ThemePicker } from '@/overlay/editing/ThemePicker';
import { tableFields } from '@/overlay/editing/tableFields';
import { sendFeedAction } from '@/overlay/editing/testRequests';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { pointsChangeColors, pointsChangeSettings } from './settings';
import { pointsChangeThemes } from './themes';

export default function PointsChangePanel(panel: SettingsPanelProps) {
  // The points data may be missing. The note about points being off needs enabled to be exactly
  // false, so it does not appear while the state is unknown. The name in that data serves as the
  // placeholder for the unit, with a translated word when there is none.
  const { widget, data, setSetting } = panel;
  const { text, color } = feedFields(widget, setSetting);
  // The settings table is handed over once here, so the fields below name a setting without giving
  // a fallback, unlike the color fields.
  const { toggle, slider, number } = tableFields(pointsChangeSettings, panel);
  return (
    <>
      <ThemePicker widget={widget} themes={pointsChangeThemes()} setSetting={setSetting} />
      {data.points?.enabled === false && (
        <p className="small muted">
          {translate('הנקודות כבויות כרגע, אז רק הבדיקה תופיע. אפשר להדליק אותן במסך הנקודות.')}
        </p>
      )}
      <ButtonRow>
        <TestButton label={translate('נסה +250')} onClick={() => test(250)} />
        <TestButton label={translate('נסה -40')} onClick={() => test(-40)} />
      </ButtonRow>

      <SettingsSection open title={translate('תצוגה')}>
        {slider('duration', translate('זמן העלייה'), {
          step: 0.1,
          show: inSeconds,
        })}
        {number('min', translate('שינוי מינימלי'), {
          unit: translate('נקודות¦unit'),
          hint: translate('שינוי קטן מזה לא מוצג'),
        })}
        {toggle(
          'total',
          translate('ספירה עד היתרה החדשה'),
          translate('לצופים שבטבלת הנקודות; לאחרים נספר כמה הרוויחו'),
        )}
        {text('unit', translate('שם הנקודות'), {
          placeholder: data.points?.name || translate('נק׳¦stream'),
          max: 12,
        })}
        {slider('size', translate('גודל'), { show: inPercent })}
      </SettingsSection>

      <SettingsSection title={translate('צבעים')}>
        {color('plusColor', translate('צבע של רווח'), { fallback: pointsChangeColors.plus })}
        {color('minusColor', translate('צבע של הפסד'), { fallback: pointsChangeColors.minus })}
      </SettingsSection>
    </>
  );
}

/**
 * The sign of points makes it a win or a loss, as with 250 and −40. The result of the call is
 * dropped, so the buttons do not wait for an answer.
 */
const test = (points: number) => void sendFeedAction('points-test', { name: testViewer().name, points });
