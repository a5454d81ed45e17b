/*
 * Edits who stands in the spotlight, then the colour and size, then the entrance and exit. The
 * chosen source decides which fields follow it: active brings an explanation and the seconds for
 * each viewer, pinned brings the handle, and top brings neither. Fields write through setSetting,
 * and the panel reads the widget's settings again on each render.
 */
import { translate } from '@/core/model/text/translate';
import { readSettings } from '@/core/model/widgets/settingTable';
import { feedFields } from '@/overlay/editing/feedFields';
import { TransitionSettings } from '@/overlay/editing/look/TransitionSettings';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import { inPercent, inSeconds } from '@/overlay/editing/sliderValues';
import { ThemePicker } from '@/overlay/editing/ThemePicker';
import { tableFields } from '@/overlay/editing/tableFields';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { showcaseSettings } from './settings';
import { showcaseColor, showcaseTheme, showcaseThemes } from './themes';

export default function ViewerShowcasePanel(panel: SettingsPanelProps) {
  const { widget, setSetting } = panel;
  // These two edit handle and color, which have no entry in showcaseSettings. A handle may be
  // typed with or without its @ and in any case, as candidatesOf evens that out.
  const { text, color } = feedFields(widget, setSetting);
  // The choices and limits belong to the table, so the sliders below are only told how to show
  // their value.
  const { seg, slider } = tableFields(showcaseSettings, panel);
  // Read through the same table as in the widget, so that panel and view agree on the source.
  const { source } = readSettings(showcaseSettings, widget.settings);
  // Gives the colour field its fallback and the transition fields their defaults, so both follow
  // the picked theme.
  const look = showcaseTheme(widget.settings);
  return (
    <>
      <ThemePicker widget={widget} themes={showcaseThemes()} setSetting={setSetting} />

      <SettingsSection open title={translate('מי בזרקור')}>
        {seg(
          'source',
          translate('מי'),
          [
            ['active', translate('הפעילים בשידור')],
            ['top', translate('התומך המוביל')],
            ['pinned', translate('צופה שבחרתי')],
          ],
          source === 'active'
            ? translate('התומכים המובילים, מי שכתב בצ׳אט לאחרונה וטופ הלייקים, אחד אחרי השני.')
            : undefined,
        )}
        {source === 'active' &&
          slider('seconds', translate('כל צופה מוצג'), {
            show: inSeconds,
          })}
        {source === 'pinned' &&
          text('handle', translate('שם המשתמש'), {
            placeholder: '@username',
            hint: translate('התמונה מופיעה ברגע שהצופה פעיל בשידור'),
            max: 40,
            ltr: true,
          })}
      </SettingsSection>

      <SettingsSection title={translate('מראה')}>
        {color('color', translate('צבע'), { fallback: showcaseColor(look.id) })}
        {slider('size', translate('גודל'), { show: inPercent })}
      </SettingsSection>

      <SettingsSection title={translate('כניסה ויציאה')}>
        <TransitionSettings widget={widget} setSetting={setSetting} defaults={look} />
      </SettingsSection>
    </>
  );
}
