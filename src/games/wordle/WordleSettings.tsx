/*
 * Builds Wordle's settings panel: the look options it takes from WordLookPanel, a toggle for the
 * letter keyboard, and colours for a letter in its place, elsewhere in the word, or not in it. The
 * three colour keys are named both in extraKeys and at their fields, so renaming one means
 * changing it in both places.
 */
import { translate } from '@/core/model/text/translate';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import { settingFields } from '@/overlay/editing/settingFields';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { WordLookPanel } from '@/overlay/words/WordLookPanel';

export default function WordleSettings({ widget, setSetting }: SettingsPanelProps) {
  const { color } = settingFields(widget, setSetting);
  // One label for all three colours, for leaving the choice to the design. Each field also has a
  // fallback colour of its own.
  const ofDesign = translate('כמו בעיצוב');
  return (
    <WordLookPanel
      kind="wordle"
      {...{ widget, setSetting }}
      nameHint={translate('מי ניחש כל שורה, לצד השורה')}
      toggles={[
        {
          key: 'showKeys',
          title: translate('מקלדת אותיות'),
          hint: translate('אילו אותיות כבר נוסו, בצבע שלהן'),
        },
      ]}
      extraKeys={['hitColor', 'nearColor', 'missColor']}
    >
      <SettingsSection title={translate('צבעי האותיות')}>
        {color('hitColor', translate('אות במקום הנכון'), { fallback: '#2fbf71', ofDesign })}
        {color('nearColor', translate('אות במילה, במקום אחר'), { fallback: '#f5b301', ofDesign })}
        {color('missColor', translate('אות שלא במילה'), { fallback: '#303137', ofDesign })}
        <p className="small dim">
          {translate('לכל צבע יש גם סימן נוסף (פינה חתוכה, פסים), כך שגם מי שלא מבחין בצבעים יכול לשחק.')}
        </p>
      </SettingsSection>
    </WordLookPanel>
  );
}
