import { nonEmptyOr } from '@/core/model/text/format';
import { translate } from '@/core/model/text/translate';
import { feedFields } from '@/overlay/editing/feedFields';
import { TransitionSettings } from '@/overlay/editing/look/TransitionSettings';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import { ThemePicker } from '@/overlay/editing/ThemePicker';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { showcaseColor, showcaseTheme, showcaseThemes } from './themes';

export default function ViewerShowcasePanel({ widget, setSetting }: SettingsPanelProps) {
  const { slider, seg, text, color } = feedFields(widget, setSetting);
  const source = nonEmptyOr(widget.settings.source, 'active');
  const look = showcaseTheme(widget.settings);
  return (
    <>
      <ThemePicker widget={widget} themes={showcaseThemes()} setSetting={setSetting} />

      <SettingsSection open title={translate('מי בזרקור')}>
        {seg('source', translate('מי'), {
          options: [
            ['active', translate('הפעילים בשידור')],
            ['top', translate('התומך המוביל')],
            ['pinned', translate('צופה שבחרתי')],
          ],
          fallback: 'active',
          hint:
            source === 'active'
              ? translate('התומכים המובילים, מי שכתב בצ׳אט לאחרונה וטופ הלייקים, אחד אחרי השני.')
              : undefined,
        })}
        {source === 'active' &&
          slider('seconds', translate('כל צופה מוצג'), {
            fallback: 8,
            min: 3,
            max: 120,
            show: seconds => translate('{0} שנ׳', seconds),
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
        {slider('size', translate('גודל'), { fallback: 100, min: 60, max: 160, show: size => `${size}%` })}
      </SettingsSection>

      <SettingsSection title={translate('כניסה ויציאה')}>
        <TransitionSettings widget={widget} setSetting={setSetting} defaults={look} />
      </SettingsSection>
    </>
  );
}
