/*
 * Lays out the controls for the emote wall. The theme in the widget's settings decides which
 * appear: the mosaic swaps the two sliders about vanishing and crowding for the size of its grid
 * and a button that empties it. Sliders and toggles are built from the table `emoteSettings`, so
 * what is added here is mostly labels, hints, steps and number formats. Each section hands its own
 * list of keys to its reset, and the button at the end joins all three lists.
 */
import { Button } from '@/core/kit/controls/Button';
import { nonEmptyOr } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import { GlowLookLink } from '@/overlay/editing/look/GlowLookLink';
import { ResetAllButton } from '@/overlay/editing/ResetAllButton';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import { resetOf } from '@/overlay/editing/settingsReset';
import { inPercent, inSeconds } from '@/overlay/editing/sliderValues';
import { ThemePicker } from '@/overlay/editing/ThemePicker';
import { tableFields } from '@/overlay/editing/tableFields';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { emoteSettings } from './settings';
import { type EmoteLook, emoteThemes } from './themes';

/**
 * A control added to a section needs its key in that section's list too, or neither the section's
 * reset nor the one at the end is told of it.
 */
const contentKeys = ['avatars', 'gifts', 'background'];
/**
 * `linger` and `maxOnScreen` stay listed while the mosaic hides their sliders, so a reset made in
 * that theme names them as well.
 */
const motionKeys = ['emojiSize', 'flight', 'linger', 'maxOnScreen'];
/**
 * `wallEpoch` is in none of the lists. The button that empties the wall sets it to the current
 * time, and a wall stored under another epoch isn't loaded.
 */
const wallKeys = ['cols', 'rows'];

/**
 * One `background` toggle serves every theme, so only its words change. The mosaic returns a title
 * alone, which leaves the hint undefined.
 */
const backgroundTexts = (theme: EmoteLook['id']): [title: string, description?: string] => {
  if (theme === 'magnet') return [translate('גלי מגנט ברקע'), translate('טבעות סגולות שמתרחבות מהמרכז')];
  if (theme === 'mosaic') return [translate('לוח מאחורי הקיר')];
  return [translate('רצפת סינת׳ווייב'), translate('רשת אור שזורמת בתחתית האזור')];
};

export default function EmoteWallPanel(panel: SettingsPanelProps) {
  const { widget, setSetting } = panel;
  const { slider, toggle } = tableFields(emoteSettings, panel);
  // The cast checks nothing at run time: a name other than 'magnet' or 'mosaic' gets the floor's
  // texts and the sliders for flying.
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
        {toggle(
          'avatars',
          translate('התמונה של מי שכתב בלי אימוג׳י'),
          translate('הודעה בלי אימוג׳י שולחת למעלה את תמונת הפרופיל של הכותב'),
        )}
        {toggle('gifts', translate('גם מתנות'), translate('כל מתנה עפה לקיר עם התמונה שלה'))}
        {toggle('background', background, backgroundHint)}
      </SettingsSection>

      <SettingsSection
        title={isMosaic ? translate('האימוג׳ים') : translate('תנועה')}
        reset={resetOf(panel, motionKeys)}
      >
        {slider('emojiSize', translate('גודל'), {
          show: inPercent,
        })}
        {slider('flight', translate('זמן מעוף'), { step: 0.5, show: inSeconds })}
        {!isMosaic && (
          <>
            {slider('linger', translate('כמה זמן נשאר לפני שנעלם'), {
              step: 0.5,
              show: inSeconds,
            })}
            {slider('maxOnScreen', translate('מקסימום על המסך'), {
              step: 5,
              hint: translate('בשטף גדול, הוותיקים מפנים מקום לחדשים'),
            })}
          </>
        )}
      </SettingsSection>

      {isMosaic && (
        <SettingsSection open title={translate('הקיר')} reset={resetOf(panel, wallKeys)}>
          {slider('cols', translate('משבצות לרוחב'))}
          {slider('rows', translate('שורות'))}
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
