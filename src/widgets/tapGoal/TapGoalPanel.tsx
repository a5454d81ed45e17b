/*
 * Builds the settings form of the tap goal. The settings are first read into one laps object,
 * which decides which of the optional fields appear and what the hint under the mode choice says.
 * Fields bound to the settings table come from tableFields, the free text and the switch from
 * settingFields, and both are built on the same widget and setSetting. The demo button and the
 * reset control act on the running widget rather than on its settings.
 */
import { lapModes, lapTarget, tapGoalLaps, tapGoalSettings } from '@/core/model/goals/meters';
import { stringOr } from '@/core/model/text/format';
import { formatNumber } from '@/core/model/text/numbers';
import { onwardArrow } from '@/core/model/text/onwardArrow';
import { translate } from '@/core/model/text/translate';
import { ButtonRow } from '@/overlay/editing/ButtonRow';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import { settingFields } from '@/overlay/editing/settingFields';
import { TestButton } from '@/overlay/editing/TestButton';
import { ThemePicker } from '@/overlay/editing/ThemePicker';
import { tableFields } from '@/overlay/editing/tableFields';
import { sendDemo } from '@/overlay/editing/testRequests';
import { LikeCountReset } from '@/overlay/meters/controls/LikeCountReset';
import { LiveControlBox } from '@/overlay/meters/controls/LiveControlBox';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { tapGoalThemes } from './themes';

/**
 * Keeps the whole panel object, since tableFields takes it as one, while settingFields wants its
 * parts.
 */
export default function TapGoalPanel(panel: SettingsPanelProps) {
  const { widget, setSetting } = panel;
  const { text, toggle } = settingFields(widget, setSetting, stringOr);
  const { seg, number } = tableFields(tapGoalSettings, panel);
  // Read again on each render, so a new mode changes the form at once: growBy shows only in grow
  // mode, and maxLaps in every mode but stop.
  const laps = tapGoalLaps(widget.settings);
  // The targets of laps 1 to 3, formatted for the hint. In stop mode only the first is shown;
  // otherwise all three are joined by arrows and end in "…", to say that the row goes on.
  const sizes = [1, 2, 3].map(lap => formatNumber(lapTarget(laps, lap)));
  // Keyed by the values in lapModes, which are looked up here for the buttons. A mode added there
  // needs a name here too.
  const names = {
    grow: translate('הבא גדול יותר'),
    reset: translate('אותו גודל שוב'),
    stop: translate('עוצרים'),
  };
  return (
    <>
      <ThemePicker widget={widget} setSetting={setSetting} themes={tapGoalThemes()} />
      <ButtonRow>
        <TestButton label={translate('נסה סיבוב שלם')} onClick={() => void sendDemo('tapGoal')} />
      </ButtonRow>
      <SettingsSection open title={translate('הסיבוב')}>
        {number('target', translate('לייקים בסיבוב'), {
          hint: translate('המספר הגדול יורד מזה עד אפס'),
          whenLeft: true,
        })}
        {seg(
          'mode',
          translate('כשהסיבוב נגמר'),
          lapModes.map(mode => [mode, names[mode]] as const),
          translate('הסיבובים: {0}', laps.mode === 'stop' ? sizes[0]! : [...sizes, '…'].join(onwardArrow())),
        )}
        {laps.mode === 'grow' &&
          number('growBy', translate('בכמה כל סיבוב גדל'), {
            hint: translate('0: בגודל הסיבוב הראשון'),
            whenLeft: true,
          })}
        {laps.mode !== 'stop' &&
          number('maxLaps', translate('לעצור אחרי'), {
            unit: translate('סיבובים'),
            hint: translate('0: בלי הגבלה'),
          })}
        <p className="small muted">
          {translate('לייקים שעוברים את הקו לא הולכים לאיבוד: הם נספרים בסיבוב הבא.')}
        </p>
      </SettingsSection>
      <SettingsSection open title={translate('טקסט')}>
        {text('label', translate('מתחת למספר'), { placeholder: translate('לייקים לסוף הסיבוב'), max: 40 })}
        {text('doneText', translate('כשהסיבוב נגמר'), { placeholder: translate('הצלחנו!'), max: 24 })}
        {toggle('showLap', translate('מספר הסיבוב'))}
      </SettingsSection>
      <LiveControlBox hint={translate('הספירה מתחילה מאפס בכל שידור חדש')}>
        <LikeCountReset which="tap-reset" label={translate('להתחיל מהסיבוב הראשון')} />
      </LiveControlBox>
    </>
  );
}
