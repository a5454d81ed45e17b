/*
 * Lets the streamer choose the look, who is greeted, what the greeting says and how it comes and
 * goes. Controls write through `setSetting`, and those made by `tableFields` are built from the
 * same `ruleSettings` and `greetingSettings` tables that the widget reads. Two buttons try it out:
 * one simulates a join event by a test viewer, the other sends a demo of the entrance.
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
import { greetingSettings, ruleSettings } from './rules';
import { entranceTheme, entranceThemes } from './themes';

/** Sets up who is greeted on coming in, and how. */
export default function EntrancePanel(panel: SettingsPanelProps) {
  const { widget, setSetting } = panel;
  // For settings that the tables don't hold, such as `text` and `sound`, and for `top`, which is
  // in `ruleSettings` but is offered as four choices here. Its options are strings;
  // `entranceRules` reads '1' as a number, as the rule tests show.
  const { seg, text, sound } = momentFields(widget, setSetting);
  // Rules and greeting are two tables over the same widget settings: `entranceRules` reads the
  // first, while the second holds the seconds and the badge.
  const rules = tableFields(ruleSettings, panel);
  const greeting = tableFields(greetingSettings, panel);
  // The transition defaults come from the look now chosen, so they follow the picker at the top. A
  // text left blank is a valid choice: `entranceText` treats mere spaces as nothing written, and
  // `Greeting` then uses the reason's own line.
  return (
    <>
      <ThemePicker widget={widget} themes={entranceThemes()} setSetting={setSetting} />
      <ButtonRow>
        <TestButton
          label={translate('נסה כניסה')}
          onClick={() => simulateEvent({ type: 'join', user: testViewer({ teamLevel: 12 }) })}
        />
        <TestButton label={translate('הדגמה בתצוגה')} onClick={() => sendDemo('entrance')} />
      </ButtonRow>

      <SettingsSection open title={translate('מי מקבל כניסה')}>
        {seg('top', translate('טופ מתנות של השידור'), {
          options: [
            ['0', translate('לא¦nobody')],
            ['1', translate('המקום הראשון')],
            ['3', translate('3 הראשונים')],
            ['10', translate('10 הראשונים')],
          ],
          fallback: String(ruleSettings.top.usual),
        })}
        {rules.toggle('vip', translate('צופי VIP'), translate('מי שברשימת ה-VIP שלך'))}
        {rules.slider('fanMin', translate('חברי מועדון המעריצים מרמה'), {
          hint: translate(
            '0 = בלי חברי מועדון. TikTok שולח את רמת המועדון ולא את רמת התומך, ולכן "טופ מתנות" נספרים לפי המטבעות בשידור הזה.',
          ),
        })}
        {rules.toggle('subscribers', translate('מנויים'))}
        {rules.toggle('moderators', translate('מנהלים'))}
        {rules.slider('cooldown', translate('אותו צופה שוב רק אחרי'), {
          max: 240,
          step: 5,
          // The table accepts up to 600 minutes, more than the 240 given to this slider. At 0
          // there is no pause, and the same viewer is greeted at each join.
          show: minutes => translate('{0} דק׳', minutes),
        })}
      </SettingsSection>

      <SettingsSection title={translate('מה כתוב')}>
        {greeting.toggle(
          'badge',
          translate('תגית הסיבה'),
          translate('למשל "מלך המתנות #1" או "מועדון · רמה 12"'),
        )}
        {text('text', translate('השורה מתחת לשם'), {
          placeholder: translate('ריק = משפט לפי הסיבה'),
          hint: translate('אפשר להשתמש ב-{name}, {level} ו-{rank}'),
        })}
        {greeting.slider('seconds', translate('כמה זמן על המסך'), {
          show: inSeconds,
        })}
        {sound('sound', 'vol', translate('צליל כניסה (לא חובה)'))}
      </SettingsSection>

      <SettingsSection title={translate('כניסה ויציאה')}>
        <TransitionSettings
          widget={widget}
          setSetting={setSetting}
          defaults={entranceTheme(widget.settings)}
        />
      </SettingsSection>
      <Notice>
        {translate(
          'לסרטון אישי לצופה מסוים, השתמש ב"כניסות VIP". הרכיב הזה מברך אוטומטית את מי שחשוב בשידור.',
        )}
      </Notice>
    </>
  );
}
