import { translate } from '@/core/model/text/translate';
import { SettingsSection } from '@/overlay/editing/SettingsSection';
import { settingFields } from '@/overlay/editing/settingFields';
import type { SettingsPanelProps } from '@/overlay/widgetContract';
import { WordLookPanel } from '@/overlay/words/WordLookPanel';

export default function WordChainSettings({ widget, setSetting }: SettingsPanelProps) {
  const { slider } = settingFields(widget, setSetting);
  return (
    <WordLookPanel
      kind="wordChain"
      {...{ widget, setSetting }}
      nameHint={translate('מי הוסיף כל מילה')}
      toggles={[
        { key: 'showBest', title: translate('השיא'), hint: translate('השרשרת הארוכה ביותר עד היום') },
      ]}
      extraKeys={['links']}
    >
      <SettingsSection title={translate('השרשרת')}>
        {slider('links', translate('מילים קודמות על הלוח'), { fallback: 5, min: 1, max: 8 })}
      </SettingsSection>
    </WordLookPanel>
  );
}
