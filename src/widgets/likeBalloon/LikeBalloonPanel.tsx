/*
 * Draws the settings form of the like balloon, from the theme picker and test button down to the
 * reset of the count. Fields that shape the laps are bound to balloonSettings, the table that
 * comes with the lap calculations; the texts, switches and colour are plain settings. Some fields
 * depend on others: the growth amount appears only while growing is on, and the colour's fallback
 * comes from the chosen theme.
 */
import { balloonSettings } from '@/core/model/goals/meters';
import { stringOr } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import { ButtonRow } from '@/overlay/editing/ButtonRow';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import { settingFields } from '@/overlay/editing/settingFields';
import { TestButton } from '@/overlay/editing/TestButton';
import { ThemePicker } from '@/overlay/editing/ThemePicker';
import { tableFields } from '@/overlay/editing/tableFields';
import { sendDemo } from '@/overlay/editing/testRequests';
import { LikeCountReset } from '@/overlay/meters/controls/LikeCountReset';
import { LiveControlBox } from '@/overlay/meters/controls/LiveControlBox';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { likeBalloonTheme, likeBalloonThemes } from './themes';

export default function LikeBalloonPanel(panel: SettingsPanelProps) {
  const { widget, setSetting } = panel;
  // This toggle is for plain settings; the one for growing comes from laps below, so that it
  // follows the table.
  const { toggle, color, text } = settingFields(widget, setSetting, stringOr);
  const laps = tableFields(balloonSettings, panel);
  const { settings } = widget;
  // settings.grow has to be exactly true for growBy to appear, so an unset value counts as off.
  // The colour fallback is looked up on each render and changes as soon as another theme is
  // picked. The result of sendDemo is dropped with void, so the click does not wait for it.
  return (
    <>
      <ThemePicker widget={widget} setSetting={setSetting} themes={likeBalloonThemes()} />
      <ButtonRow>
        <TestButton label={translate('נסה ניפוח ופיצוץ')} onClick={() => void sendDemo('likeBalloon')} />
      </ButtonRow>
      <SettingsSection open title={translate('הבלון')}>
        {laps.number('target', translate('לייקים עד הפיצוץ'), { whenLeft: true })}
        {laps.toggle('grow', translate('כל בלון גדול מהקודם'), translate('כבוי: כל הבלונים באותו גודל'))}
        {settings.grow === true &&
          laps.number('growBy', translate('בכמה כל בלון גדל'), {
            hint: translate('0: בגודל הבלון הראשון'),
            whenLeft: true,
          })}
        {color('color', translate('צבע'), {
          fallback: likeBalloonTheme(settings).glow.color,
          ofDesign: translate('כמו בעיצוב'),
        })}
      </SettingsSection>
      <SettingsSection title={translate('טקסט')}>
        {toggle('showNumber', translate('מספר על הבלון'))}
        {toggle('showCount', translate('כמה בלונים התפוצצו'))}
        {text('popText', translate('בפיצוץ'), { placeholder: 'POP!', max: 16 })}
      </SettingsSection>
      <LiveControlBox hint={translate('הספירה מתחילה מאפס בכל שידור חדש')}>
        <LikeCountReset which="balloon-reset" label={translate('בלון חדש מאפס')} />
      </LiveControlBox>
    </>
  );
}
