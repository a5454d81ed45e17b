import { translate } from '@/core/model/text/translate';
import { feedFields } from '@/overlay/editing/feedFields';
import { TransitionSettings } from '@/overlay/editing/look/TransitionSettings';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import { ThemePicker } from '@/overlay/editing/ThemePicker';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { MessageList } from './MessageList';
import { announceLayout } from './rules';
import { announceColors, announceTheme, announceThemes } from './themes';

/** Sets up the streamer's messages: what they say, when they show, and how. */
export default function AnnouncementsSettings(panel: SettingsPanelProps) {
  const { widget, setSetting } = panel;
  const { settings } = widget;
  const { seg, slider, toggle, color } = feedFields(widget, setSetting);
  const look = announceTheme(settings);
  const colors = announceColors(look.id);
  const isTicker = announceLayout(settings) === 'ticker';
  const isSparse = settings.mode === 'every';
  const seconds = (value: number) => translate('{0} שנ׳', value);
  return (
    <>
      <ThemePicker widget={widget} themes={announceThemes()} setSetting={setSetting} />
      {seg('layout', translate('פריסה'), {
        options: [
          ['banner', translate('באנר')],
          ['lowerThird', translate('תחתון')],
          ['toast', translate('קופצת')],
          ['ticker', translate('זורמת')],
        ],
        fallback: 'banner',
        hint: isTicker && translate('כל ההודעות זורמות ברצף לאורך השורה'),
      })}

      <SettingsSection open title={translate('ההודעות')}>
        <p className="small muted">
          {translate('עד 10 הודעות. אפשר להדגיש, לצבוע ולשלב מספרים חיים מהשידור.')}
        </p>
        <MessageList {...panel} />
      </SettingsSection>

      <SettingsSection open title={translate('מתי מופיע')}>
        {seg('mode', translate('תזמון'), {
          options: [
            ['always', translate('תמיד, מתחלף')],
            ['every', translate('כל כמה דקות')],
          ],
          fallback: 'always',
          hint: isSparse && translate('הודעה אחת עולה בכל פעם, ובין לבין המסך נקי'),
        })}
        {isSparse &&
          slider('every', translate('כל כמה דקות'), {
            fallback: 10,
            min: 1,
            max: 120,
            show: minutes => translate('{0} דק׳', minutes),
          })}
        {isTicker
          ? slider('speed', translate('מהירות הזרימה'), { fallback: 40, min: 10, max: 160 })
          : slider('seconds', translate('כמה זמן כל הודעה על המסך'), {
              fallback: 8,
              min: 2,
              max: 120,
              show: seconds,
            })}
        {!isTicker &&
          !isSparse &&
          slider('gap', translate('הפסקה בין הודעות'), { fallback: 1, min: 0, max: 30, show: seconds })}
        {!isTicker &&
          toggle('shuffle', translate('סדר אקראי'), {
            description: translate('כל סבב בסדר אחר, בלי חזרה על אותה הודעה ברצף'),
            fallback: false,
          })}
        <p className="small muted">
          {translate('הודעה עם פקודה עולה מיד כשצופה כותב אותה, פעם ב-20 שניות לכל היותר.')}
        </p>
      </SettingsSection>

      <SettingsSection title={translate('מראה')}>
        {slider('size', translate('גודל הטקסט'), {
          fallback: 100,
          min: 50,
          max: 180,
          show: percent => `${percent}%`,
        })}
        {color('textColor', translate('צבע הטקסט'), { fallback: colors.text })}
        {color('accent', translate('צבע הדגשה'), { fallback: colors.accent })}
        {!isTicker &&
          toggle('bar', translate('פס זמן מתחת להודעה'), {
            description: translate('מתרוקן בדיוק כמו הזמן שההודעה נשארת'),
          })}
      </SettingsSection>

      {!isTicker && (
        <SettingsSection title={translate('כניסה ויציאה')}>
          <TransitionSettings widget={widget} setSetting={setSetting} defaults={look} />
        </SettingsSection>
      )}
    </>
  );
}
