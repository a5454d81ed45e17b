/*
 * Lets the streamer choose the look and the lines of the profile card, and try out a follower.
 * Switches and the slider are built from profileCardSettings, the same table that the card reads,
 * so their names have to match its keys. Changes go out through setSetting; the panel keeps no
 * copy of them.
 */
import { translate } from '@/core/model/text/translate';
import { testViewer } from '@/core/model/viewers/testViewer';
import { ButtonRow } from '@/overlay/editing/ButtonRow';
import { feedFields } from '@/overlay/editing/feedFields';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import { inSeconds } from '@/overlay/editing/sliderValues';
import { TestButton } from '@/overlay/editing/TestButton';
import { ThemePicker } from '@/overlay/editing/ThemePicker';
import { tableFields } from '@/overlay/editing/tableFields';
import { sendDemo, simulateEvent } from '@/overlay/editing/testRequests';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { profileCardSettings } from './settings';
import { profileCardThemes } from './themes';

export default function ProfileCardPanel(panel: SettingsPanelProps) {
  const { widget, setSetting } = panel;
  // The text of the call isn't in the settings table, so its field is built apart from the others.
  const { text } = feedFields(widget, setSetting);
  const { toggle, slider } = tableFields(profileCardSettings, panel);
  // The text field is hidden only when cta is exactly false, so it also shows for a widget that
  // has never stored the setting. Its placeholder repeats the sentence that ProfileFooter falls
  // back to; change both together. The two test buttons take different ways: one simulates a
  // follow event with a test viewer, whom useFollowCelebration can tell from a real one, and the
  // other sends a demo to this kind of widget.
  return (
    <>
      <ThemePicker widget={widget} themes={profileCardThemes()} setSetting={setSetting} />
      <p className="small muted">
        {translate('השם, התמונה ומספר העוקבים מגיעים מ-TikTok כשמתחברים לשידור.')}
      </p>
      <ButtonRow>
        <TestButton
          label={translate('נסה עוקב חדש')}
          onClick={() => void simulateEvent({ type: 'follow', user: testViewer() })}
        />
        <TestButton label={translate('נסה חגיגה')} onClick={() => void sendDemo('profileCard')} />
      </ButtonRow>

      <SettingsSection open title={translate('השורה התחתונה')}>
        {toggle('cta', translate('קריאה לעקוב'))}
        {widget.settings.cta !== false &&
          text('ctaText', translate('הטקסט'), { placeholder: translate('עקבו כדי לא לפספס ❤'), max: 60 })}
        {toggle('qr', translate('קוד QR לפרופיל'), translate('צופה סורק ומגיע ישר לעמוד שלך'))}
        {slider('rotate', translate('החלפה כל'), {
          show: inSeconds,
        })}
      </SettingsSection>

      <SettingsSection title={translate('תצוגה')}>
        {toggle('stats', translate('לייקים, צופים ועוקבים של היום'))}
        {toggle(
          'celebrate',
          translate('חגיגה על כל עוקב'),
          translate('התמונה של העוקב עפה אל הכרטיס ו-+1 עולה'),
        )}
      </SettingsSection>
    </>
  );
}
