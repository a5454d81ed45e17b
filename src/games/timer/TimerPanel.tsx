/*
 * Draws the settings panel of the timer and keeps no state of its own: it reads the widget's
 * settings and writes through setSetting for one key or setAll for several. Fields come from two
 * helpers. Those of tableFields follow timerTable, while those of settingFields are given a
 * fallback here, often from the chosen design. An empty value means that the design decides, which
 * is why a new design or a reset empties keys and does not copy values into them.
 */
import { buttonClass } from '@/core/kit/controls/Button';
import { Field } from '@/core/kit/controls/Field';
import { GameCardLink } from '@/core/links/GameCardLink';
import { isolateLtr } from '@/core/model/text/isolateLtr';
import { translate } from '@/core/model/text/translate';
import { usualSettings } from '@/core/model/widgets/settingTable';
import type { WidgetSettings } from '@/core/model/widgets/widget';
import { ButtonRow } from '@/overlay/editing/ButtonRow';
import { PlainFontField } from '@/overlay/editing/fonts/PlainFontField';
import { ResetAllButton } from '@/overlay/editing/ResetAllButton';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import { settingFields } from '@/overlay/editing/settingFields';
import { type SettingsReset, settingsSetter } from '@/overlay/editing/settingsReset';
import { inPercent, inSeconds } from '@/overlay/editing/sliderValues';
import { TestButton } from '@/overlay/editing/TestButton';
import { ThemeGallery } from '@/overlay/editing/ThemeGallery';
import { tableFields } from '@/overlay/editing/tableFields';
import { sendDemo } from '@/overlay/editing/testRequests';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { defaultPanelColor, hasPanel, timerSettings, timerTable } from './settings';
import { timerColorKeys, timerDesign, timerDesigns, timerFonts } from './themes';

/**
 * The keys that each section's reset covers; the button for everything takes them all together. A
 * new setting that is not listed here is passed over by both. The texts title and endText are left
 * out, so a reset keeps the words that were typed.
 */
const groups = {
  display: ['showTitle', 'hours', 'labels', 'fuse', 'size'],
  colors: ['color', 'accent', 'panel', 'font', 'background'],
  changes: ['showBadge', 'showWho', 'coins'],
  end: ['lowSeconds', 'endStyle'],
};

/** How the timer looks. What moves it is set up on the games page. */
export default function TimerPanel(panel: SettingsPanelProps) {
  const { widget, setSetting } = panel;
  const { settings } = widget;
  const design = timerDesign(settings);
  // The settings as the timer uses them, against the stored ones in settings. The font field and
  // the choice of end style need a value even when nothing is stored.
  const shown = timerSettings(settings);
  const setAll = settingsSetter(panel);
  // Both helpers offer a toggle, so this one is renamed: designed is for switches whose usual
  // position is given beside them, such as fuse and coins.
  const { toggle: designed, text, color } = settingFields(widget, setSetting);
  const { toggle, slider, seg } = tableFields(timerTable, panel);

  // The design's own fuse and coins are spread last and win over the table. Otherwise a switch
  // that merely follows its design could count as changed.
  const defaults: WidgetSettings = { ...usualSettings(timerTable), fuse: design.fuse, coins: design.coins };
  // With blank set, a reset writes empty values and not the defaults themselves, so the keys
  // follow a design that is picked later. Keys that equal their default are not written: with
  // showTitle false and labels unset, showTitle alone is emptied.
  const resetOf = (keys: readonly string[]): SettingsReset => ({
    keys,
    settings,
    defaults,
    blank: true,
    apply: setAll,
  });
  const ofDesign = translate('כמו בעיצוב');

  // Picking a design stores it and empties its colour keys in one call, so that no old colour or
  // font covers it. The tiles turn off title, hours, fuse and coins to leave room for the digits.
  // The design's own font is stored as an empty value. A design without a background can still be
  // given one, and its colour field then starts from defaultPanelColor. The signed times in the
  // badge's description are isolated, because in a right-to-left sentence the plus or minus could
  // end up on the wrong side.
  return (
    <>
      <Field label={translate('עיצוב')} hint={design.description}>
        <ThemeGallery
          themes={timerDesigns()}
          value={design.id}
          widget={widget}
          tileSettings={theme => ({ theme, showTitle: false, fuse: false, coins: false, hours: 'never' })}
          onPick={theme => setAll({ theme, ...Object.fromEntries(timerColorKeys.map(key => [key, ''])) })}
        />
      </Field>
      <ButtonRow>
        <TestButton label={translate('נסה הוספה והורדה של זמן')} onClick={() => void sendDemo('timer')} />
      </ButtonRow>

      <SettingsSection open title={translate('כותרת ותצוגה')} reset={resetOf(groups.display)}>
        {toggle('showTitle', translate('הצג כותרת'))}
        {settings.showTitle !== false && text('title', translate('טקסט הכותרת'), { max: 60 })}
        {seg('hours', translate('שעות¦heading'), [
          ['auto', translate('רק כשיש')],
          ['always', translate('תמיד')],
          ['never', translate('רק דקות')],
        ])}
        {toggle('labels', translate('מילים מתחת לספרות'), translate('שעות · דקות · שניות'))}
        {designed('fuse', translate('פס התקדמות'), {
          description: translate('קו דק מתחת לשעון שמתקצר עם הזמן'),
          fallback: design.fuse,
        })}
        {slider('size', translate('גודל הספרות'), { show: inPercent })}
      </SettingsSection>

      <SettingsSection title={translate('צבעים וגופן')} reset={resetOf(groups.colors)}>
        {color('color', translate('צבע הספרות'), { fallback: design.fg, ofDesign })}
        {color('accent', translate('צבע הדגשה'), { fallback: design.accent, ofDesign })}
        {designed('background', translate('רקע'), { fallback: design.bg !== '' })}
        {hasPanel(settings) &&
          color('panel', translate('צבע הרקע'), { fallback: design.bg || defaultPanelColor, ofDesign })}
        <PlainFontField
          fonts={timerFonts}
          value={shown.font}
          onChange={font => setSetting('font', font === design.font ? '' : font)}
        />
      </SettingsSection>

      <SettingsSection open title={translate('כשמוסיפים או מורידים זמן')} reset={resetOf(groups.changes)}>
        {toggle(
          'showBadge',
          translate('הצג כמה זמן נוסף'),
          translate('למשל +1:30 בירוק, או -0:30 באדום כשמורידים').replace(/[+-]\d+:\d+/g, isolateLtr),
        )}
        {settings.showBadge !== false && toggle('showWho', translate('עם התמונה והשם של הצופה'))}
        {designed('coins', translate('מטבעות עפים לתוך השעון'), {
          description: translate('ככל שנוסף יותר זמן, עפים יותר מטבעות'),
          fallback: design.coins,
        })}
      </SettingsSection>

      <SettingsSection title={translate('כשהזמן אוזל')} reset={resetOf(groups.end)}>
        {slider('lowSeconds', translate('אזהרה באדום מתחת ל-'), {
          max: 600,
          show: inSeconds,
        })}
        {seg('endStyle', translate('כשהשעון מגיע ל-0'), [
          ['message', translate('הודעה')],
          ['flash', translate('00:00 מהבהב')],
          ['hide', translate('השעון נעלם')],
        ])}
        {shown.endStyle === 'message' &&
          text('endText', translate('טקסט ההודעה'), { max: 40, placeholder: translate('הזמן נגמר') })}
      </SettingsSection>

      <ResetAllButton reset={resetOf(Object.values(groups).flat())} />
      <GameCardLink kind="timer" className={buttonClass('ghost', 'sm')}>
        {translate('מה מוסיף ומוריד זמן: חוקי הטיימר ←')}
      </GameCardLink>
    </>
  );
}
