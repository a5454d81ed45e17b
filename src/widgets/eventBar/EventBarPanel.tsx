/*
 * Builds the settings panel of the event bar: themes, buttons to try it out, layout, lanes and
 * details. Each control writes through the setSetting it was given, and the widget reads the same
 * keys back. Most fields come from the table in the rules, so their choices, ranges and defaults
 * stand in one place. The test buttons and the clearing of lanes change no setting.
 */
import { translate } from '@/core/model/text/translate';
import { testViewer } from '@/core/model/viewers/testViewer';
import { ButtonRow } from '@/overlay/editing/ButtonRow';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import { settingFields } from '@/overlay/editing/settingFields';
import { inSeconds } from '@/overlay/editing/sliderValues';
import { TestButton } from '@/overlay/editing/TestButton';
import { ThemePicker } from '@/overlay/editing/ThemePicker';
import { tableFields } from '@/overlay/editing/tableFields';
import { sendDemo, simulateEvent } from '@/overlay/editing/testRequests';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { ClearLanes } from './ClearLanes';
import { LaneList } from './LaneList';
import { eventBarSettings } from './rules';
import { eventBarThemes, laneLabels } from './themes';

/** Sets up which events the bar shows, in which order and with what. */
export default function EventBarPanel(panel: SettingsPanelProps) {
  const { widget, setSetting } = panel;
  // Needed for the text of empty lanes alone: that key isn't in the settings table, and
  // eventBarLook reads it separately.
  const { text } = settingFields(widget, setSetting);
  // The keys used below must exist in eventBarSettings. The interval, for one, is declared there
  // with 5, 2 and 30, so the slider needs only its label and how to show seconds. It is offered
  // only while the layout is 'carousel', as the bar has no turns to time.
  const { seg, toggle, slider } = tableFields(eventBarSettings, panel);
  // Also fills the two places in the hint below the list, so that the hint names the lanes by the
  // same words as the list does.
  const labels = laneLabels();
  return (
    <>
      <ThemePicker widget={widget} themes={eventBarThemes()} setSetting={setSetting} />
      <ButtonRow>
        <TestButton
          label={translate('נסה מתנה')}
          onClick={() =>
            simulateEvent({ type: 'gift', user: testViewer(), gift: 'Rose', coins: 1, count: 5 })
          }
        />
        <TestButton
          label={translate('נסה עוקב')}
          onClick={() => simulateEvent({ type: 'follow', user: testViewer() })}
        />
        <TestButton label={translate('הדגמה בתצוגה')} onClick={() => sendDemo('eventBar')} />
      </ButtonRow>

      <SettingsSection open title={translate('סידור')}>
        {seg('layout', translate('צורה'), [
          ['bar', translate('פס אחד')],
          ['carousel', translate('אחד בכל פעם')],
        ])}
        {widget.settings.layout === 'carousel' &&
          slider('interval', translate('החלפה כל'), {
            show: inSeconds,
          })}
      </SettingsSection>

      <SettingsSection open title={translate('אילו אירועים ובאיזה סדר')}>
        <LaneList widget={widget} setSetting={setSetting} />
        <p className="small muted">
          {translate(
            'ארבעה נתיבים נכנסים בפס בלי לקצר שמות. "{0}" ו"{1}" מתחלפים כל שנייה בשידור עמוס, ולכן הם כבויים בהתחלה.',
            labels.like,
            labels.join,
          )}
        </p>
      </SettingsSection>

      <SettingsSection title={translate('מה כל נתיב מראה')}>
        {toggle('avatars', translate('תמונת הצופה'), translate('בלי תמונה מופיע אייקון האירוע'))}
        {toggle('labels', translate('שם האירוע מעל השם'))}
        {toggle('ago', translate('לפני כמה זמן'))}
        {text('empty', translate('לפני האירוע הראשון'), { placeholder: '—', max: 20 })}
        {toggle('hideEmpty', translate('הסתר עד האירוע הראשון'))}
        <ClearLanes />
      </SettingsSection>
    </>
  );
}
