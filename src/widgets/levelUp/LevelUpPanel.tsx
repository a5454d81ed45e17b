/*
 * Draws the settings of the level-up widget: the look, two ways to try it out, when to celebrate,
 * the words and sound, and the transitions. Changes go out through `setSetting`, and the panel
 * keeps no state of its own. One test button simulates a chat event from a test viewer, while the
 * other sends a demo to the widget directly. The placeholders for the greeting and the ladder's
 * name repeat the fallbacks in `Rise`, so the two have to be changed together.
 */
import { Notice } from '@/core/kit/Notice';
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
import { levelUpSettings } from './rules';
import { levelUpTheme, levelUpThemes } from './themes';

/** Sets up which rises in the fan club are celebrated, and how. */
export default function LevelUpPanel(panel: SettingsPanelProps) {
  // The panel's props are also kept whole, since `tableFields` takes all of them.
  const { widget, setSetting } = panel;
  // For settings that have no entry in `levelUpSettings`: `label`, `text`, `sound` and `vol`.
  const { text, sound } = momentFields(widget, setSetting);
  // For settings from the table that the widget reads with as well, so that both go by the same
  // definition of `minLevel`, `seconds` and `showLine`. A new slider or toggle here needs its
  // entry there first.
  const { toggle, slider } = tableFields(levelUpSettings, panel);
  return (
    <>
      <ThemePicker widget={widget} themes={levelUpThemes()} setSetting={setSetting} />
      <ButtonRow>
        <TestButton
          label={translate('נסה עלייה ברמה')}
          onClick={() =>
            simulateEvent({ type: 'chat', user: testViewer(), text: translate('בדיקת עלייה ברמה') })
          }
        />
        <TestButton label={translate('הדגמה בתצוגה')} onClick={() => sendDemo('levelUp')} />
      </ButtonRow>

      <SettingsSection open title={translate('מתי לחגוג')}>
        {slider('minLevel', translate('רק כשמגיעים לרמה'), {
          hint: translate('למשל 10: עלייה לרמה 10 ומעלה תופיע, עליות קטנות לא.'),
        })}
        {slider('seconds', translate('כמה זמן על המסך'), {
          show: inSeconds,
        })}
      </SettingsSection>

      <SettingsSection title={translate('מה כתוב')}>
        {text('label', translate('שם הסולם'), {
          placeholder: translate('מועדון המעריצים'),
          hint: translate('מופיע ליד המספר בעיצוב הטיל'),
          max: 40,
        })}
        {toggle('showLine', translate('שורת ברכה'))}
        {text('text', translate('הברכה'), {
          placeholder: translate('עלה/תה לרמה {level}!'),
          hint: translate('אפשר להשתמש ב-{name} ו-{level}'),
        })}
        {sound('sound', 'vol', translate('צליל (לא חובה)'))}
      </SettingsSection>

      <SettingsSection title={translate('כניסה ויציאה')}>
        <TransitionSettings
          widget={widget}
          setSetting={setSetting}
          defaults={levelUpTheme(widget.settings)}
        />
      </SettingsSection>
      <Notice>
        {translate(
          'TikTok מוסר רק את רמת מועדון המעריצים של כל צופה, ולכן הרכיב חוגג עליות במועדון. TAVRO זוכר את הרמה של כל צופה מהפעם הראשונה שראה אותו, ומציג כל עלייה שבאה אחרי זה.',
        )}
      </Notice>
    </>
  );
}
