import { Button } from '@/core/kit/controls/Button';
import { nonEmptyOr } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import { GlowLookLink } from '@/overlay/editing/look/GlowLookLink';
import { ResetAllButton } from '@/overlay/editing/ResetAllButton';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import { settingFields } from '@/overlay/editing/settingFields';
import { resetOf } from '@/overlay/editing/settingsReset';
import { ThemePicker } from '@/overlay/editing/ThemePicker';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { type EmoteLook, emoteThemes } from './themes';

const contentKeys = ['avatars', 'gifts', 'background'];
const motionKeys = ['emojiSize', 'flight', 'linger', 'maxOnScreen'];
const wallKeys = ['cols', 'rows'];

const seconds = (value: number): string => translate('{0} שנ׳', value);

const backgroundTexts = (theme: EmoteLook['id']): [title: string, description?: string] => {
  if (theme === 'magnet') return [translate('גלי מגנט ברקע'), translate('טבעות סגולות שמתרחבות מהמרכז')];
  if (theme === 'mosaic') return [translate('לוח מאחורי הקיר')];
  return [translate('רצפת סינת׳ווייב'), translate('רשת אור שזורמת בתחתית האזור')];
};

export default function EmoteWallPanel(panel: SettingsPanelProps) {
  const { widget, setSetting } = panel;
  const { slider, toggle } = settingFields(widget, setSetting);
  const theme = nonEmptyOr(widget.settings.theme, 'neon') as EmoteLook['id'];
  const isMosaic = theme === 'mosaic';
  const [background, backgroundHint] = backgroundTexts(theme);
  return (
    <>
      <ThemePicker
        widget={widget}
        setSetting={setSetting}
        themes={emoteThemes()}
        name={translate('עיצוב הקיר')}
      />

      <SettingsSection open title={translate('מה עף על המסך')} reset={resetOf(panel, contentKeys)}>
        {toggle('avatars', translate('התמונה של מי שכתב בלי אימוג׳י'), {
          description: translate('הודעה בלי אימוג׳י שולחת למעלה את תמונת הפרופיל של הכותב'),
        })}
        {toggle('gifts', translate('גם מתנות'), { description: translate('כל מתנה עפה לקיר עם התמונה שלה') })}
        {toggle('background', background, { description: backgroundHint })}
      </SettingsSection>

      <SettingsSection
        title={isMosaic ? translate('האימוג׳ים') : translate('תנועה')}
        reset={resetOf(panel, motionKeys)}
      >
        {slider('emojiSize', translate('גודל'), {
          fallback: 100,
          min: 40,
          max: 250,
          show: size => `${size}%`,
        })}
        {slider('flight', translate('זמן מעוף'), { fallback: 3, min: 1, max: 10, step: 0.5, show: seconds })}
        {!isMosaic && (
          <>
            {slider('linger', translate('כמה זמן נשאר לפני שנעלם'), {
              fallback: 2,
              min: 0,
              max: 10,
              step: 0.5,
              show: seconds,
            })}
            {slider('maxOnScreen', translate('מקסימום על המסך'), {
              fallback: 80,
              min: 10,
              max: 200,
              step: 5,
              hint: translate('בשטף גדול, הוותיקים מפנים מקום לחדשים'),
            })}
          </>
        )}
      </SettingsSection>

      {isMosaic && (
        <SettingsSection open title={translate('הקיר')} reset={resetOf(panel, wallKeys)}>
          {slider('cols', translate('משבצות לרוחב'), { fallback: 8, min: 3, max: 14 })}
          {slider('rows', translate('שורות'), { fallback: 5, min: 2, max: 10 })}
          <p className="small muted">
            {translate(
              'כשכל המשבצות מתמלאות הקיר חוגג ומתחיל מחדש. הקיר נשמר גם אם מרעננים את המקור ב-OBS או ב-LIVE Studio.',
            )}
          </p>
          <Button size="sm" icon="refresh" onClick={() => setSetting('wallEpoch', Date.now())}>
            {translate('רוקן את הקיר')}
          </Button>
        </SettingsSection>
      )}

      <GlowLookLink />
      <p className="small muted">
        {translate(
          'TikTok שולח את הצ׳אט כטקסט, אז הקיר מציג את האימוג׳ים שבהודעות. מדבקות של מנויים לא מגיעות כתמונה.',
        )}
      </p>
      <ResetAllButton reset={resetOf(panel, [...contentKeys, ...motionKeys, ...wallKeys])} />
    </>
  );
}
