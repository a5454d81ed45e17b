/*
 * Lays out the settings panel of the announcements widget: theme, layout, the messages, their
 * timing, colours and transitions. Values are read from `widget.settings` and changes go out
 * through `setSetting`; the panel holds no state of its own. Two answers worked out before the
 * markup, whether the layout is a ticker and whether messages come only every few minutes, decide
 * which controls appear. The messages themselves are edited in MessageList, which gets the whole
 * panel.
 */
import { translate } from '@/core/model/text/translate';
import { feedFields } from '@/overlay/editing/feedFields';
import { TransitionSettings } from '@/overlay/editing/look/TransitionSettings';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import { inPercent, inSeconds } from '@/overlay/editing/sliderValues';
import { ThemePicker } from '@/overlay/editing/ThemePicker';
import { tableFields } from '@/overlay/editing/tableFields';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { MessageList } from './MessageList';
import { announceLayout, lookTable, timeSettings } from './rules';
import { announceColors, announceTheme, announceThemes } from './themes';

/** Sets up the streamer's messages: what they say, when they show, and how. */
export default function AnnouncementsSettings(panel: SettingsPanelProps) {
  const { widget, setSetting } = panel;
  const { settings } = widget;
  const { toggle, color } = feedFields(widget, setSetting);
  // Bound to the table that `announceTiming` and `tickerSeconds` read from, so the keys named
  // below ('mode', 'every', 'gap' and so on) have to be keys of that table.
  const times = tableFields(timeSettings, panel);
  const looks = tableFields(lookTable, panel);
  const look = announceTheme(settings);
  // Stand in for the two colour fields while the streamer has chosen none: with the look 'retro'
  // the text falls back to #1b1030 and the accent to #ff4fa3.
  const colors = announceColors(look.id);
  // A ticker runs all messages in one stream, so it gets a speed in place of seconds, and no
  // pause, shuffle, time bar or transitions. Nothing here clears the settings of a hidden control.
  const isTicker = announceLayout(settings) === 'ticker';
  // The pause is hidden in this mode because the regular rhythm comes from `every`: at 10 minutes
  // and 8 seconds, a message starts every 600,000 ms and stays for 8,000. A missing mode counts as
  // not sparse.
  const isSparse = settings.mode === 'every';
  return (
    <>
      <ThemePicker widget={widget} themes={announceThemes()} setSetting={setSetting} />
      {looks.seg(
        'layout',
        translate('פריסה'),
        [
          ['banner', translate('באנר')],
          ['lowerThird', translate('תחתון')],
          ['toast', translate('קופצת')],
          ['ticker', translate('זורמת')],
        ],
        isTicker && translate('כל ההודעות זורמות ברצף לאורך השורה'),
      )}

      <SettingsSection open title={translate('ההודעות')}>
        <p className="small muted">
          {translate('עד 10 הודעות. אפשר להדגיש, לצבוע ולשלב מספרים חיים מהשידור.')}
        </p>
        <MessageList {...panel} />
      </SettingsSection>

      <SettingsSection open title={translate('מתי מופיע')}>
        {times.seg(
          'mode',
          translate('תזמון'),
          [
            ['always', translate('תמיד, מתחלף')],
            ['every', translate('כל כמה דקות')],
          ],
          isSparse && translate('הודעה אחת עולה בכל פעם, ובין לבין המסך נקי'),
        )}
        {isSparse &&
          times.slider('every', translate('כל כמה דקות'), {
            // The value stays in minutes, here and in the settings; `announceTiming` turns it into
            // milliseconds.
            show: minutes => translate('{0} דק׳', minutes),
          })}
        {isTicker
          ? times.slider('speed', translate('מהירות הזרימה'))
          : times.slider('seconds', translate('כמה זמן כל הודעה על המסך'), { show: inSeconds })}
        {!isTicker && !isSparse && times.slider('gap', translate('הפסקה בין הודעות'), { show: inSeconds })}
        {!isTicker &&
          times.toggle(
            'shuffle',
            translate('סדר אקראי'),
            translate('כל סבב בסדר אחר, בלי חזרה על אותה הודעה ברצף'),
          )}
        <p className="small muted">
          {translate('הודעה עם פקודה עולה מיד כשצופה כותב אותה, פעם ב-20 שניות לכל היותר.')}
        </p>
      </SettingsSection>

      <SettingsSection title={translate('מראה')}>
        {looks.slider('size', translate('גודל הטקסט'), { show: inPercent })}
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
