/*
 * Builds the settings panel for treasure chests: look, test buttons, countdown, wording, sound and
 * transitions. It keeps no state; values are read from the widget, and changes go out through
 * setSetting. The two test buttons take different ways: one simulates a treasure event with 500
 * coins, the other asks for a demo, which opens after ten seconds whatever the countdown is.
 */
import { translate } from '@/core/model/text/translate';
import { testViewer } from '@/core/model/viewers/testViewer';
import { ButtonRow } from '@/overlay/editing/ButtonRow';
import { TransitionSettings } from '@/overlay/editing/look/TransitionSettings';
import { momentFields } from '@/overlay/editing/momentFields';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import { inSeconds } from '@/overlay/editing/sliderValues';
import { TestButton } from '@/overlay/editing/TestButton';
import { ThemePicker } from '@/overlay/editing/ThemePicker';
import { tableFields } from '@/overlay/editing/tableFields';
import { sendDemo, simulateEvent } from '@/overlay/editing/testRequests';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { treasureBoxSettings } from './rules';
import { treasureBoxTheme, treasureBoxThemes } from './themes';

/** Sets up how treasure chests show, and when they open. */
export default function TreasureBoxPanel(panel: SettingsPanelProps) {
  // The transition fields at the end get the current look as their defaults. The widget hands the
  // same look to lookTransition, so both must go on using treasureBoxTheme.
  const { widget, setSetting } = panel;
  // These fields are addressed by plain keys. The view reads the same text, sound and vol from the
  // settings, so a key renamed here has to be renamed there too.
  const { text, sound } = momentFields(widget, setSetting);
  // Fields bound to the settings table, from which the view also reads. The countdown's default of
  // 180 seconds and its range from 10 to 300 are set in that table; only the slider's step of 5 is
  // chosen here.
  const { toggle, slider } = tableFields(treasureBoxSettings, panel);
  return (
    <>
      <ThemePicker widget={widget} themes={treasureBoxThemes()} setSetting={setSetting} />
      <ButtonRow>
        <TestButton
          label={translate('נסה תיבה')}
          onClick={() => simulateEvent({ type: 'treasure', user: testViewer(), coins: 500 })}
        />
        <TestButton label={translate('תיבה שנפתחת מהר')} onClick={() => sendDemo('treasureBox')} />
      </ButtonRow>

      <SettingsSection open title={translate('ספירה לאחור')}>
        {slider('countdown', translate('עד שאפשר לאסוף'), {
          step: 5,
          show: inSeconds,
          hint: translate(
            'TikTok לא מודיע מתי התיבה נפתחת. ברוב השידורים זה כ-3 דקות; כוון לפי מה שאתה רואה בשידור.',
          ),
        })}
      </SettingsSection>

      <SettingsSection title={translate('מה כתוב')}>
        {toggle('showCoins', translate('כמה מטבעות בתיבה'))}
        {toggle('showText', translate('שורת טקסט'))}
        {text('text', translate('הטקסט'), {
          placeholder: translate('הפיל/ה תיבת אוצר!'),
          hint: translate('אפשר להשתמש ב-{name}'),
        })}
        {sound('sound', 'vol', translate('צליל כשתיבה נוחתת (לא חובה)'))}
      </SettingsSection>

      <SettingsSection title={translate('כניסה ויציאה')}>
        <TransitionSettings
          widget={widget}
          setSetting={setSetting}
          defaults={treasureBoxTheme(widget.settings)}
        />
      </SettingsSection>
    </>
  );
}
