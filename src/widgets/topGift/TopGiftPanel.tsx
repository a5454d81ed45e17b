/*
 * Lays out the form for the card and stores each change through setSetting. The chosen design is
 * worked out first, because its font and colours stand in wherever the streamer has stored none.
 * Most fields come from helpers bound to the widget, which need little more than a setting's name
 * and a label. Some fields appear only while the setting that they depend on is switched the right
 * way, so the form grows and shrinks as settings change.
 */
import { AmountField } from '@/core/forms/AmountField';
import { SelectField } from '@/core/forms/SelectField';
import { nonEmptyOr } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import { plainFonts } from '@/overlay/editing/fonts/PlainFontField';
import { HighlightReset } from '@/overlay/editing/HighlightReset';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import { tableFields } from '@/overlay/editing/tableFields';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { GiftSection } from './GiftSection';
import { PresetPicker } from './PresetPicker';
import { giftSettings, sizeSettings } from './settings';
import { TextEffects } from './TextEffects';
import { topGiftPreset } from './themes';
import { topGiftFields } from './topGiftFields';

/** Sets up the top gift: its design, its lines, the gift itself, and the longest combo that takes turns with it. */
export default function TopGiftPanel(panel: SettingsPanelProps) {
  const { widget, setSetting } = panel;
  // These are the stored values, where a setting may be absent. The conditions below therefore
  // compare with true or false outright: showGiftValue !== false keeps the counter's fields open
  // when nothing is stored, while streakRotateEnabled === true keeps those of the combo closed.
  const { settings } = widget;
  const { text, color } = topGiftFields(widget, setSetting);
  // Bounds given at a field go with that field alone: the title may move from -100 to 300, while
  // the other two lines name just a lower end of -100.
  const { slider } = tableFields(sizeSettings, panel);
  const { toggle, seg } = tableFields(giftSettings, panel);
  // Depends on the stored settings, so picking another design changes the fallback colours and
  // font at the next render.
  const preset = topGiftPreset(settings);
  // An empty font means that of the design. With the round design and no font stored this gives
  // Cinzel, which is why emptying the setting is enough to follow the design.
  const font = nonEmptyOr(settings.font, preset.font);
  // The select can show just a font that is among its options, so the design's font goes in front
  // when the plain list lacks it. When the list has it, adding it again would give two options the
  // same key.
  const fonts = plainFonts.includes(preset.font) ? plainFonts : [preset.font, ...plainFonts];
  // The time of a slide is kept in milliseconds and edited in seconds. The stored value goes
  // through the reader of giftSettings before it is divided, so 6000 shows as 6, and an entry of
  // 60 is stored as 60000.
  return (
    <>
      <PresetPicker preset={preset.id} setSetting={setSetting} />
      {seg('period', translate('איזו מתנה מוצגת'), [
        ['stream', translate('הגבוהה בשידור הזה')],
        ['week', translate('הגבוהה השבוע')],
      ])}

      <SettingsSection open title={translate('כותרת')}>
        {text('titleText', translate('טקסט הכותרת'), {
          fallback: nonEmptyOr(settings.title, 'Top Gift'),
          max: 60,
        })}
        {slider('titleSize', translate('גודל'))}
        {color('titleColor', translate('צבע'), preset.titleColor)}
        {slider('titleYOffset', translate('מיקום לגובה'), { min: -100, max: 300 })}
        <TextEffects line="title" widget={widget} setSetting={setSetting} />
      </SettingsSection>

      <SettingsSection title={translate('שם השולח')}>
        {slider('usernameSize', translate('גודל'))}
        {color('usernameColor', translate('צבע'), preset.usernameColor)}
        {slider('usernameYOffset', translate('מיקום לגובה'), { min: -100 })}
        <TextEffects line="username" widget={widget} setSetting={setSetting} />
      </SettingsSection>

      <SettingsSection title={translate('מונה המטבעות')}>
        {toggle('showGiftValue', translate('הצג את שווי המתנה'))}
        {settings.showGiftValue !== false && (
          <>
            {slider('fontSize', translate('גודל'))}
            {color('counterColor', translate('צבע'), preset.counterColor)}
            {text('coinsAlias', translate('מילה אחרי המספר'), {
              fallback: translate('מטבעות¦unit'),
              max: 60,
            })}
            {slider('counterYOffset', translate('מיקום לגובה'), { min: -100 })}
          </>
        )}
      </SettingsSection>

      <GiftSection widget={widget} setSetting={setSetting} />

      <SettingsSection title={translate('החלפה עם Top Streak')}>
        {toggle(
          'streakRotateEnabled',
          translate('מתחלף עם הקומבו הגדול בשידור'),
          translate('לינק אחד במקום שניים. נשאר על המתנה עד שיש קומבו.'),
        )}
        {settings.streakRotateEnabled === true && (
          <>
            <AmountField
              label={translate('שניות לכל שקופית')}
              min={2}
              max={60}
              unit={translate('שנ׳')}
              value={giftSettings.streakRotateMs.read(settings.streakRotateMs) / 1000}
              onChange={seconds => setSetting('streakRotateMs', 1000 * seconds, true)}
            />
            {text('streakTitleText', translate('כותרת הקומבו'), { fallback: 'Top Streak', max: 60 })}
          </>
        )}
      </SettingsSection>

      <SettingsSection title={translate('כללי')}>
        <SelectField label={translate('גופן')} value={font} onChange={picked => setSetting('font', picked)}>
          {fonts.map(family => (
            <option key={family} value={family} style={{ fontFamily: JSON.stringify(family) }}>
              {family}
            </option>
          ))}
        </SelectField>
        {toggle('enableBorder', translate('מסגרת סביב הכרטיס'))}
        {settings.enableBorder === true && color('borderColor', translate('צבע המסגרת'), preset.accent)}
        {toggle('accentAuto', translate('צבע ההילה לפי העיצוב'))}
        {settings.accentAuto === false && color('accentColor', translate('צבע ההילה'), preset.accent)}
      </SettingsSection>

      <p className="small muted">
        {translate(
          'המתנה של השבוע נשמרת בין שידורים ומתאפסת לבד בכל יום ראשון; של השידור מתחילה מחדש בכל שידור.',
        )}
      </p>
      <HighlightReset
        highlight="top-gift"
        label={translate('אפס את המתנה הגבוהה של השבוע')}
        done={translate('המתנה הגבוהה של השבוע אופסה')}
      />
    </>
  );
}
